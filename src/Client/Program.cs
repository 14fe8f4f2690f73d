using Client;

return Startup.Run(args);
