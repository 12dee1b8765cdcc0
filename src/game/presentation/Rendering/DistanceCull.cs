/*
 * Hides a decoration when its road activates, then checks the camera distance on scheduler ticks
 * until the camera is in range. That tick shows the object and ends the checks, so it stays
 * visible when the camera leaves, until the road raises its next event. Without a Road among its
 * parents, it subscribes to nothing and leaves the visibility alone.
 */
using System.Numerics;
using Korvat.Core;
using Stage;
using Talvo.Track;

namespace Talvo.Rendering;

/// <summary>Hides a small road decoration until the camera comes near.</summary>
public class DistanceCull : Script, IUpdatable
{
    /// <summary>Toggles only the renderer, not the object.</summary>
    public bool rendererOnly;

    /// <summary>The object appears at a random distance between the minimum and the maximum.</summary>
    public float minDistance;

    /// <inheritdoc cref="minDistance"/>
    public float maxDistance;

    private float _distanceSqr;
    private FrameScheduler? _scheduler;
    private Renderer? _renderer;
    private Transform? _camera;
    private Road? _road;

    public void Tick(float dt)
    {
        if (!_camera.Exists() || Vector3.DistanceSquared(Transform.Position, _camera.Position) >= _distanceSqr)
            return;
        // Further ticks would only repeat the comparison; Activate schedules the object again.
        _scheduler?.Unschedule(this);
        Show(true);
    }

    protected override void OnAwake()
    {
        _scheduler = ServiceLocator.Find<FrameScheduler>();
        _camera = (ServiceLocator.Find<QualityManager>()?.GetGameCamera() ?? Camera.Main)?.Transform;
        var distance = SharedRandom.Range(minDistance, maxDistance);
        // Drawn once and kept for later activations; it is squared to match DistanceSquared, so 30
        // m is stored as 900.
        _distanceSqr = distance * distance;
        if (rendererOnly)
            _renderer = SceneObject.Get<Renderer>();
        _road = SceneObject.GetInParent<Road>(includeInactive: true);
        if (_road is null)
            return;
        _road.OnActivate += Activate;
        _road.OnDeactivate += Deactivate;
    }

    protected override void OnDestroyed()
    {
        // The scheduler and the road would otherwise keep references to the destroyed component.
        _scheduler?.Unschedule(this);
        if (_road is null)
            return;
        _road.OnActivate -= Activate;
        _road.OnDeactivate -= Deactivate;
    }

    private void Activate(Road road)
    {
        Show(false);
        _scheduler?.Schedule(this);
    }

    private void Deactivate(Road road)
    {
        _scheduler?.Unschedule(this);
        Show(false);
    }

    private void Show(bool isShown)
    {
        if (!rendererOnly)
            SceneObject.IsActive = isShown;
        else if (_renderer is not null)
            _renderer.Enabled = isShown;
    }
}
