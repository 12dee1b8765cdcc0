namespace Talvo.Testing;

/// <summary>Records passes and draw calls.</summary>
internal sealed class RecordingDevice : IRenderDevice
{
    public List<DrawPass> Passes { get; } = [];
    public List<DrawItem> Items { get; } = [];

    /// <summary>
    /// All calls in order: "screen" or a target's name, then the materials drawn to it; blits appear as "source > target".
    /// </summary>
    public List<string> Calls { get; } = [];

    /// <summary>The shader pass of the last blit.</summary>
    public int BlitPass { get; private set; }

    /// <summary>Names of the released assets.</summary>
    public List<string> Freed { get; } = [];

    public void Clear()
    {
        Passes.Clear();
        Items.Clear();
        Calls.Clear();
    }

    public void Begin(in DrawPass pass)
    {
        Passes.Add(pass);
        Calls.Add(NameOf(pass.Target));
    }

    public void Draw(in DrawItem item)
    {
        Items.Add(item);
        Calls.Add(item.Material.Name);
    }

    public void End() { }

    public void Copy(Texture source, RenderTexture? target, Material? material, int pass)
    {
        Calls.Add($"{source.Name} > {NameOf(target)}");
        BlitPass = pass;
    }

    public void Finish() { }

    public void ReadPixels(Texture texture, Span<Color> pixels) { }

    public void Prepare(Texture texture) => Calls.Add($"upload {texture.Name}");

    public void Free(StageObject asset) => Freed.Add(asset.Name);

    private static string NameOf(RenderTexture? target) => target?.Name ?? "screen";
}
