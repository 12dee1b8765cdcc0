/*
 * Exports two images into a temporary data folder: one under a name that tries to leave the
 * gallery, one under a name that cannot be written.
 */
using Korvat.Util;

namespace Talvo.Tests.Presentation;

public sealed class ImageExporterTests() : StageTest(new() { DataFolder = Directory.CreateTempSubdirectory("export-").FullName })
{
    [Fact]
    public void An_export_stays_inside_the_gallery_and_reports_a_failure()
    {
        List<string?> errors = [];
        // A directory already occupying the target file's name makes the second export fail. The
        // call also creates the gallery folder if needed.
        Directory.CreateDirectory(Path.Combine(Folders.Pictures, "taken.jpg"));

        ImageExporter.ExportTexutre(new(8, 4), "../Night 1", errors.Add);
        ImageExporter.ExportTexutre(new(8, 4), "taken", errors.Add);

        var saved = new Texture(1, 1);
        // The two dots, the slash and the space have each become an underscore.
        saved.LoadImage(File.ReadAllBytes(Path.Combine(Folders.Pictures, "___Night_1.jpg")));
        Assert.Equal((8, 4), (saved.Width, saved.Height));
        // The callback gets null on success and a message on failure.
        Assert.Equal([false, true], errors.Select(error => error != null));
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(Folders.Data, recursive: true);
    }
}
