import './app/shell/bootstrap';
