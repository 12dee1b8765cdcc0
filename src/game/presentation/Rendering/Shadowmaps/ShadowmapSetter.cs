/*
 * Passes the texture, size and placement of the tile below an object to its renderers. OnAwake
 * merges the three renderer arrays and creates one state per entry. Each activation makes a
 * registration due, and the first late frame that finds a manager carries it out. The manager then
 * calls Set with a tile, at once and, for dynamic setters, again at intervals. If the quality
 * level forbids shading, the default shadow map is requested instead and nothing is registered.
 */
using System.Numerics;
using Korvat.Core;
using Korvat.Logging;
using Stage;

namespace Talvo.Rendering;

/// <summary>
/// Shades an object with the baked shadow map of the ground below it. It writes only renderer overrides, so materials stay shared.
/// </summary>
public sealed class ShadowmapSetter : Script
{
    private static readonly ShaderId TextureId = "_EnvTex";
    private static readonly ShaderId SizeId = "_ShadowMapSize";
    private static readonly ShaderId PlacementId = "_ShadowSetterVars";
    private static readonly ShaderId UvId = "_HomogenEnvUV";
    private static readonly ShaderId AnchorId = "_ShadowSetterAnchor";
    private static readonly ShaderId PerVertexKeyword = "Use_Shadow_Setter";
    private static readonly ShaderId OneUvKeyword = "MC_HOMOGEN_ENV_UV";

    public readonly List<RendererState> renderersStates = [];
    public Renderer?[] shadowMapRenderers = [];
    public SkinnedMeshRenderer?[] shadowMapSkinnedMeshRenderers = [];
    public ParticleSystem?[] shadowMapParticleSystemRenderers = [];

    /// <summary>For moving objects: the tile is assigned at intervals rather than once per activation.</summary>
    public bool doUpdateEveryFrame;

    /// <summary>If false, the whole object takes the shade at its origin.</summary>
    public bool doUpdateEveryVertex = true;

    /// <summary>Uses each renderer's own yaw instead of the setter's.</summary>
    public bool doCalculateMeshRotation;

    /// <summary>
    /// Shares its indices with renderersStates, so entries must not be removed or reordered in one
    /// list alone.
    /// </summary>
    private Renderer?[] _mergedRenderers = [];
    private QualityManager? _qualityManager;
    /// <summary>
    /// Stays true while no manager exists, so OnLateFrame tries again each frame.
    /// </summary>
    private bool _isRegistrationDue;
    private float flipped;

    private bool IsShadingAllowed => _qualityManager?.GetAllowLaneObjectEnvShading() ?? true;

    /// <summary>Shows the default shadow map if the tile is null or has no texture.</summary>
    public void Set(ShadowmapTile? tile)
    {
        if (!IsShadingAllowed)
            return;
        if (tile?.texture is null)
        {
            SetDefault();
            return;
        }
        // A dynamic setter skips renderers that are not visible, except during registration, when
        // each one needs its first placement.
        for (var i = 0; i < _mergedRenderers.Length; i++)
            if (_mergedRenderers[i] is { } renderer && (!doUpdateEveryFrame || _isRegistrationDue || renderer.IsVisible))
                Place(renderer, renderersStates[i], tile);
    }

    public void SetDefault() => SetDefault(ShadowmapManager.Instance?.GetDefaultShadowmap());

    public void SetDefault(Texture? texture)
    {
        // A null texture leaves the overrides as they were and logs one error per entry.
        for (var i = 0; i < _mergedRenderers.Length; i++)
            if (_mergedRenderers[i] is { } renderer && texture is not null)
                renderer.Overrides.Set(TextureId, renderersStates[i].texture = texture);
            else
                LogNotSet();
    }

    protected override void OnAwake()
    {
        _qualityManager = ServiceLocator.Find<QualityManager>();
        SceneObject.Get<RandomMaterial>()?.Run();
        // Renderers without a mesh become null entries rather than being dropped, which keeps the
        // indices aligned.
        _mergedRenderers =
        [
            .. shadowMapRenderers,
            .. shadowMapSkinnedMeshRenderers.Select(renderer => renderer?.SharedMesh is null ? null : renderer),
            .. shadowMapParticleSystemRenderers.Select(particles => particles?.Settings.Mesh is null ? null : particles),
        ];
        foreach (var renderer in _mergedRenderers)
        {
            renderersStates.Add(new(renderer?.Transform, default, default, null));
            if (renderer is null)
                LogNotSet();
            else
                renderer.Overrides.Set(doUpdateEveryVertex ? PerVertexKeyword : OneUvKeyword, 1);
        }
    }

    protected override void OnEnabled() => _isRegistrationDue = true;

    /// <summary>Registers late in the frame, when a pooled object and its road have been placed.</summary>
    protected override void OnLateFrame()
    {
        if (!_isRegistrationDue || ShadowmapManager.Instance is not { } manager)
            return;
        // Must be read before the calls below, because they reach Place through the manager and
        // Place writes this value to the shader.
        flipped = Transform.LocalScale.X < 0 ? 1 : 0;
        if (!IsShadingAllowed)
            SetDefault();
        else if (doUpdateEveryFrame)
            manager.AddDynamicShadowmapSetter(this);
        else
            manager.AddStaticShadowmapSetter(this);
        // Cleared last, because the calls above run Set synchronously and Set reads this flag to
        // include invisible renderers.
        _isRegistrationDue = false;
    }

    protected override void OnDisabled()
    {
        // Relies on doUpdateEveryFrame still having the value it had at registration; otherwise
        // the setter would stay in the other list.
        if (doUpdateEveryFrame)
            ShadowmapManager.Instance?.RemoveDynamicShadowmapSetter(this);
        else
            ShadowmapManager.Instance?.RemoveStaticShadowmapSetter(this);
    }

    private void Place(Renderer renderer, RendererState state, ShadowmapTile tile)
    {
        var (values, position) = (renderer.Overrides, renderer.Transform.Position);
        var (point, size) = (tile.ToTilePoint(position), new Vector2(tile.sizeX, tile.sizeZ));
        values.Set(TextureId, state.texture = tile.texture);
        values.Set(SizeId, new Vector4(size, 0, 0));
        values.Set(AnchorId, new Vector4(position, 0));
        // Per vertex, the shader gets the renderer's tile point in metres and a relative yaw: a
        // tile at 90 degrees and an object at 0 give about 1.571 radians. Otherwise it gets a
        // single UV: point (15, 7.5) on a 30 by 30 tile with scale 1 gives (0.5, 0.25).
        if (doUpdateEveryVertex)
        {
            var yaw = (doCalculateMeshRotation ? renderer.Transform : Transform).EulerAngles.Y;
            values.Set(PlacementId, state.shadowSetterVars = new(point, float.DegreesToRadians(tile.YRotation - yaw), flipped));
        }
        else
            values.Set(UvId, state.UvProperties = new(point * tile.textureScale / size, 0, 0));
    }

    private void LogNotSet() => Log.Error("shadowmapsetter is not set: {0}", Name);
}
