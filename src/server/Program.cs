using Stage;
using Talvo.Server;

// Runs the server without the game, for tests that kill it and for requests by hand. It prints the URL that endpoints are appended to.
const string usage = "Usage: Talvo.Server [--port NUMBER] [--data FOLDER]";

Device.UseInvariantCulture();
var options = new ServerOptions { DataFolder = Folders.DataOf("Talvo") };
for (var at = 0; at < args.Length; at += 2)
    switch (args[at..])
    {
        case ["--port", var text, ..] when ushort.TryParse(text, out var port):
            options = options with { Port = port };
            break;
        case ["--data", var folder, ..]:
            options = options with { DataFolder = folder };
            break;
        default:
            Console.Error.WriteLine(usage);
            return 2;
    }

EngineLog.Written += entry => Console.Error.WriteLine(entry.Text);
try
{
    using var folderLock = DataFolder.Lock(options.DataFolder);
    using var server = new GameServer(options);
    Console.WriteLine(server.Address);

    // Runs until the process is killed.
    Thread.Sleep(Timeout.Infinite);
    return 0;
}
catch (DataFolderException exception)
{
    Console.Error.WriteLine($"{exception.Message}\n{exception.InnerException?.Message}");
    return 1;
}
