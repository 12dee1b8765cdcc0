using System.Reflection;
using Talvo.Content.Building;
using Talvo.Content.Languages;

// Runs during the game's build and packs all authored content into the given folder.
var folder = args[0];
StartStage(packedFolder: null);
try
{
    var builder = new ContentBuilder();
    var authors = Assembly
        .GetExecutingAssembly()
        .GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && typeof(IContent).IsAssignableFrom(type));
    var work = Task.WhenAll([.. authors.Select(builder.Begin)]);
    while (!work.IsCompleted)
    {
        FrameLoop.Run(0);
        Thread.Sleep(1);
    }
    work.GetAwaiter().GetResult();
    builder.Of<LanguageContent>().GetAwaiter().GetResult().Check(builder.Assets);
    builder.Pack(folder);

    FrameLoop.Stop();
    StartStage(folder);
    CatalogCheck.Run();
    return 0;
}
catch (InvalidDataException fault)
{
    Console.Error.WriteLine($"content : error : {fault.Message}");
    return 1;
}
catch (Exception fault)
{
    Console.Error.WriteLine($"content : error : {fault}");
    return 1;
}

static void StartStage(string? packedFolder) =>
    FrameLoop.Start(
        new()
        {
            ProductName = "Talvo.Content",
            DataFolder = Path.Combine(Path.GetTempPath(), "talvo-content"),
            PackedFolder = packedFolder,
        }
    );
