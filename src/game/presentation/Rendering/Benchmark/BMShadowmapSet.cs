/*
 * Creates one shadowmap at start, fills it with a single colour and hands it to the
 * ShadowmapSetter components found below as their default; this component owns the texture and
 * destroys it with itself.
 */
using Stage;

namespace Talvo.Rendering;

/// <summary>Puts the benchmark's active props below this object in a uniform shade.</summary>
public sealed class BMShadowmapSet : Script
{
    private static readonly Color Shade = new(0, 0.7f, 0, 0);

    private Texture? _shadowmap;

    protected override void OnStart()
    {
        _shadowmap = ShadowmapManager.CreateShadowmap();
        ShadowmapManager.Fill(_shadowmap, Shade);
        List<ShadowmapSetter> setters = [];
        SceneObject.GetAllInChildren(setters);
        foreach (var setter in setters)
            setter.SetDefault(_shadowmap);
    }

    protected override void OnDestroyed() => Objects.Destroy(_shadowmap);
}
