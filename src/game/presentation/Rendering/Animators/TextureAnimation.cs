using Stage;

namespace Talvo.Rendering;

/// <summary>Plays a flip-book in a loop. The tiles of the main texture are numbered row by row from the top left.</summary>
public sealed class TextureAnimation : Script
{
    public int tileCountX = 4;
    public int tileCountY = 4;
    public int startTile;
    public int endTile = 15;
    public float fps = 25;

    private Material _material = null!;
    private int currentTile;
    private float tileTime;

    protected override void OnAwake()
    {
        _material = SceneObject.Get<Renderer>()!.Material!;
        _material.SetScale(Material.MainTextureId, new(1f / tileCountX, 1f / tileCountY));
    }

    protected override void OnEnabled()
    {
        tileTime = 0;
        Show(startTile);
    }

    /// <summary>Advances by at most one tile.</summary>
    protected override void OnFrame()
    {
        tileTime += Clock.Delta;
        if (tileTime <= 1 / fps)
            return;
        tileTime -= 1 / fps;
        Show(currentTile < endTile ? currentTile + 1 : startTile);
    }

    private void Show(int tile)
    {
        currentTile = tile;
        var (row, column) = Math.DivRem(tile, tileCountX);
        _material.SetOffset(Material.MainTextureId, new((float)column / tileCountX, 1 - (row + 1f) / tileCountY));
    }
}
