/*
 * Checks its conditions once at start, then either spawns immediately or has the frame scheduler
 * call Tick until the camera is near enough. Templates are requested before either route, because
 * Spawn uses only what is already loaded. Rejection and spawning both end with the component
 * destroying itself, and OnDestroyed takes it off the scheduler.
 */
using System.Numerics;
using Korvat.Core;
using Korvat.Logging;
using Korvat.Utils.DynamicResource;
using Stage;
using Talvo.Rendering;

namespace Talvo.Props;

/// <summary>Spawns decoration as children, subject to environment, quality level, chance and camera distance.</summary>
public class ConditionalSpawner : Script, IUpdatable
{
    public DynamicResourceGameObject[] toInstantiateArray = [];

    public bool useEnvironment;
    public eEnvironments environment = eEnvironments.Venice;

    public bool useQuality;
    public QualityManager.eQualityLevel minQualityLevel = QualityManager.eQualityLevel.MIN;
    public QualityManager.eQualityLevel maxQualityLevel = QualityManager.eQualityLevel.MAX;

    /// <summary>Spawns when the camera is within a random distance between the minimum and the maximum.</summary>
    public bool useDistance;
    public float minDistance;
    public float maxDistance;

    public bool useSpawnChance;

    /// <summary>In percent.</summary>
    public float spawnChance;

    private QualityManager? _manager;
    private FrameScheduler? _scheduler;
    private Transform? _camera;
    /// <summary>
    /// Square of the drawn distance, so that Tick can compare squared lengths: a draw of 20 gives
    /// 400, and a camera 15 away, at 225, triggers the spawn.
    /// </summary>
    private float _sqrDistanceLimit;

    public void Tick(float dt)
    {
        if (_camera.Exists() && Vector3.DistanceSquared(Transform.Position, _camera.Position) < _sqrDistanceLimit)
            Spawn();
    }

    protected override void OnStart()
    {
        _manager = ServiceLocator.Find<QualityManager>();
        if (!IsAllowed())
        {
            Objects.Destroy(this);
            return;
        }
        foreach (var resource in toInstantiateArray)
            resource.LoadIntoMemory();
        if (useDistance)
            WaitForCamera();
        else
            Spawn();
    }

    protected override void OnDestroyed() => _scheduler?.Unschedule(this);

    /// <summary>
    /// A condition that is switched off passes. Without a quality manager, the environment and
    /// quality conditions fail when switched on, since null neither equals an environment nor
    /// matches the level pattern. Both quality bounds are inclusive.
    /// </summary>
    private bool IsAllowed() =>
        (!useSpawnChance || SharedRandom.Range(0, 100) < spawnChance)
        && (!useEnvironment || _manager?.GetCurrentEnvironmentID() == (uint)environment)
        && (!useQuality || _manager?.GetQualityLevel() is { } level && level >= minQualityLevel && level <= maxQualityLevel);

    private void WaitForCamera()
    {
        var camera = _manager?.GetGameCamera();
        if (camera is null)
        {
            Log.Error("Game camera is not available for conditional spawner! Using main camera instead.");
            camera = Camera.Main;
        }
        // Stays null if there is no main camera either; Tick then does nothing.
        _camera = camera?.Transform;
        var distance = SharedRandom.Range(minDistance, maxDistance);
        _sqrDistanceLimit = distance * distance;
        _scheduler = ServiceLocator.Find<FrameScheduler>();
        _scheduler?.Schedule(this);
    }

    private void Spawn()
    {
        foreach (var resource in toInstantiateArray)
        {
            // A template that is not loaded is skipped without a retry, as the component is
            // destroyed after the loop.
            if (resource.GetLoaded() is not { } template)
            {
                Log.Warn("Fix the conditional spawner on {0}", Name);
                continue;
            }
            var copy = Objects.Instantiate(template, Transform).Transform;
            (copy.LocalPosition, copy.LocalRotation, copy.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        }
        Objects.Destroy(this);
    }
}
