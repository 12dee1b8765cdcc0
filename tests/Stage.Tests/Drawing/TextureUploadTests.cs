/*
 * Checks when textures of an asset bundle enter and leave the GPU without being drawn.
 * CreateBundle writes a bundle with two textures to a temporary folder and opens it; the tests
 * then run frames and read the device's record of uploads and frees.
 */
namespace Stage.Tests.Drawing;

public sealed class TextureUploadTests : DrawingTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory("stage-").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Textures_are_uploaded_when_they_are_loaded_or_prefetched_even_if_no_frame_is_drawn()
    {
        var bundle = CreateBundle();
        // With the screen skipped, drawing can't be what causes an upload.
        Graphics.SkipsScreen = true;

        bundle.LoadAsync<Texture>("wall");
        var sky = bundle.LoadAsync<Texture>("sky");
        Run(2);
        // The sky decodes on demand, so loading it uploads nothing until Prefetch asks for it.
        Assert.Equal(["upload wall"], Device.Calls);

        ((Texture)sky.Asset!).Prefetch();
        Run(2);
        Assert.Equal(["upload wall", "upload sky"], Device.Calls);
    }

    [Fact]
    public void A_prefetched_texture_that_was_never_loaded_leaves_the_GPU_with_its_bundle()
    {
        var bundle = CreateBundle();
        bundle.Prefetch("wall");
        // Prefetching finishes after an unknown number of frames, so every probe runs one more,
        // for up to ten seconds.
        Assert.True(SpinWait.SpinUntil(IsUploaded, TimeSpan.FromSeconds(10)));

        bundle.Unload(withObjects: true);

        Assert.Equal(["wall"], Device.Freed);

        bool IsUploaded()
        {
            Run();
            return Device.Calls.Contains("upload wall");
        }
    }

    private AssetBundle CreateBundle()
    {
        var writer = new BundleWriter("test");
        writer.Add("wall", new Texture(2, 2) { Name = "wall" });
        writer.Add("sky", new Texture(2, 2) { Name = "sky", DecodesOnDemand = true });
        var file = Path.Combine(_folder, "test.bundle");
        writer.Write(file, new Dictionary<StageObject, string>());
        return AssetBundle.Open(file)!;
    }
}
