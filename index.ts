import './src/app/start'
