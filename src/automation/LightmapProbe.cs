using System.Numerics;
using System.Runtime.CompilerServices;
using Stage;
using Talvo.Rendering;

namespace Talvo.Automation;

/// <summary>Reads the baked sunlight of the streets, from 0 in the shade to 1 in the sun.</summary>
internal static class LightmapProbe
{
    private static readonly ConditionalWeakTable<Texture, Color[]> Pixels = [];

    /// <summary>Whether the road is in shade from a metre behind the runner to a metre ahead.</summary>
    public static bool IsRunnerInShade => SunlightAhead(-1) + SunlightAhead(0) + SunlightAhead(1) < 0.3f;

    public static float SunlightAt(Texture lightmap, Vector2 uv)
    {
        var pixel = uv * new Vector2(lightmap.Width - 1, lightmap.Height - 1);
        return Pixels.GetValue(lightmap, texture => texture.GetPixels())[(int)pixel.Y * lightmap.Width + (int)pixel.X].R;
    }

    private static float SunlightAhead(float metres)
    {
        var position = GameState.Run!._character.PathTransform.Transform.Position + Vector3.UnitZ * metres;
        return ShadowmapManager.Instance!.GetShadowmapTileForPosition(position) is { texture: { } lightmap } tile
            ? SunlightAt(lightmap, tile.ToTilePoint(position) / new Vector2(tile.sizeX, tile.sizeZ))
            : 1;
    }
}
