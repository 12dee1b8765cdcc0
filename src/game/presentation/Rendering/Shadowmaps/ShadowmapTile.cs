using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>The baked shadow map of a rectangle of the ground, and the volume in which it applies.</summary>
public sealed class ShadowmapTile : Script
{
    /// <summary>Offset from the object to the tile's corner.</summary>
    public Vector3 localPosition;
    public float sizeX = 30;
    public float sizeZ = 30;

    /// <summary>Extent of the volume above the corner.</summary>
    public float height = 15;

    /// <summary>Extent of the volume below the corner.</summary>
    public float depth = 2;

    /// <summary>Sun visibility in red, sky visibility in green.</summary>
    public Texture? texture;

    /// <summary>UV scale for setters that use one UV for the whole object.</summary>
    public Vector2 textureScale = Vector2.One;

    /// <summary>The object with the volume's box collider, at the tile's centre. If null, it is created when the tile wakes up.</summary>
    public SceneObject? tileBox;

    private BoxCollider? tileBoxColl;

    public Vector3 Position => Transform.Position + localPosition;

    /// <summary>In degrees.</summary>
    public float YRotation => Transform.EulerAngles.Y;

    public bool IsPositionInBounds(Vector3 pos) => tileBoxColl is not null && tileBoxColl.Bounds.Contains(pos);

    /// <summary>Converts a world position to metres from the tile's corner, along the tile's own axes.</summary>
    internal Vector2 ToTilePoint(Vector3 position)
    {
        var local = tileBox!.Transform.ToLocalPoint(position);
        return new(local.X + sizeX / 2, local.Z + sizeZ / 2);
    }

    protected override void OnAwake() => tileBoxColl = (tileBox ??= CreateBox()).Get<BoxCollider>();

    protected override void OnEnabled() => ShadowmapManager.Instance?.AddShadowmapTile(this);

    protected override void OnDisabled() => ShadowmapManager.Instance?.RemoveShadowmapTile(this);

    private SceneObject CreateBox()
    {
        var box = new SceneObject($"{Name}_tileBox", Transform) { Layer = Layers.Number("Shadowmap") };
        box.Transform.LocalPosition = localPosition + new Vector3(sizeX / 2, 0, sizeZ / 2);
        var collider = box.Add<BoxCollider>();
        collider.Size = new(sizeX, depth + height, sizeZ);
        collider.Center = new(0, (height - depth) / 2, 0);
        return box;
    }
}
