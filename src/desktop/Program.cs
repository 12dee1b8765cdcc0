using Stage;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.Desktop.Playing;

const string name = "Talvo";

ProgramOptions options;
try
{
    options = ProgramOptions.Read(args);
}
catch (ArgumentException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 2;
}

using var window = GameWindow.Open(name);
if (window == null)
{
    Console.Error.WriteLine("There is no display to open a window on.");
    return 1;
}

IPlayer player = new Person(window);
FrameLoop.Start(
    new StageOptions
    {
        ProductName = name,
        DataFolder = options.Data,
        Renderer = new RaylibRenderer(),
        Input = player.Input,
    }
);
_ = Scenes.Load(options.Scene);
while (!FrameLoop.IsQuitting && player.NextFrame() is { } seconds)
{
    FrameLoop.Run(seconds);
    player.Look(window);
    window.Show();
}
FrameLoop.Stop();
return 0;
