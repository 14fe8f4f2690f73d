using LocalServer;

const string USAGE = """
    Serves the game on this machine.
      --port N             where to ask for the configuration; a free port unless it's given
      --until-input-ends   end together with the program that started this one
    """;

var port = 0;
var endsWithInput = false;
for (var i = 0; i < args.Length; i++)
{
    if (args[i] == "--until-input-ends")
        endsWithInput = true;
    else if (args[i] != "--port" || ++i == args.Length || !int.TryParse(args[i], out port))
    {
        Console.Error.WriteLine(USAGE);
        return 2;
    }
}

using var server = new Server(port);
Console.WriteLine($"Serving at {server.Address}");
var input = endsWithInput ? Task.Run(Console.In.ReadToEnd) : Task.Delay(Timeout.Infinite);
while (!input.IsCompleted)
{
    server.Step();
    Thread.Sleep(1);
}
return 0;
