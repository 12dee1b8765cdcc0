using Talvo.Content.Building;
using Talvo.Content.Languages;

// Runs during the game's build and packs all authored content into the given folder.
var folder = args[0];

// Providers must not see the output of an earlier build, or packing could work here and fail in a fresh clone.
StartStage(packedFolder: Path.Combine(folder, "none"));
try
{
    var builder = new ContentBuilder();
    var work = builder.All<IContentProvider>();
    while (!work.IsCompleted)
    {
        FrameLoop.Run(0);
        Thread.Sleep(1);
    }
    work.GetAwaiter().GetResult();
    builder.Of<LanguageContent>().GetAwaiter().GetResult().Check(builder.Assets);
    builder.Pack(folder);
    // After packing, the assets also include those that are only referenced by others.
    RequiredFieldCheck.Run(builder.Assets);

    FrameLoop.Stop();
    StartStage(folder);
    CatalogCheck.Run();
    return 0;
}
catch (InvalidDataException exception)
{
    Console.Error.WriteLine($"content : error : {exception.Message}");
    return 1;
}
catch (Exception exception)
{
    Console.Error.WriteLine($"content : error : {exception}");
    return 1;
}

static void StartStage(string packedFolder) =>
    FrameLoop.Start(
        new()
        {
            ProductName = "Talvo.Content",
            DataFolder = Path.Combine(AppContext.BaseDirectory, "data"),
            PackedFolder = packedFolder,
        }
    );
