using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Base class of the components that scroll a repeating texture of their object's renderer.</summary>
public abstract class TextureScroller : Script
{
    /// <summary>In UV units per second.</summary>
    public float xSpeed;

    /// <inheritdoc cref="xSpeed"/>
    public float ySpeed;

    /// <summary>Scrolls every renderer that uses the material, rather than this one alone.</summary>
    public bool useShardMaterial;

    private Material _material = null!;
    private ShaderId _offsetPropertyID;
    private Vector2 _v;

    protected virtual ShaderId TextureId => Material.MainTextureId;
    protected virtual float Delta => Clock.Delta;

    protected override void OnStart()
    {
        _material = SceneObject.Get<Renderer>()!.GetMaterial(useShardMaterial)!;
        _offsetPropertyID = TextureId;
        _v = _material.GetOffset(_offsetPropertyID);
    }

    protected override void OnFrame()
    {
        _v = new(Wrap(_v.X + xSpeed * Delta), Wrap(_v.Y + ySpeed * Delta));
        _material.SetOffset(_offsetPropertyID, _v);
    }

    /// <summary>Brings an offset that has just left the range from 0 to 1 back into it.</summary>
    internal static float Wrap(float offset) =>
        offset switch
        {
            > 1 => offset - 1,
            < 0 => offset + 1,
            _ => offset,
        };
}
