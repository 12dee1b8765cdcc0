/*
 * Keeps a pool of rays in which an inactive object marks a free ray. AddTarget takes a free ray or
 * adds one, OnFrame turns the active ones to their targets, and CleanUp frees them all.
 */
using System.Numerics;
using Stage;

namespace Talvo.Bosses;

/// <summary>Points one pooled light ray at each of any number of targets.</summary>
public class MultipleRayController : Script
{
    private const int InitialRays = 10;

    [Authored]
    internal BossLightRay _rayPrefab = null!;

    private readonly List<BossLightRay> _rays = [];

    /// <summary>Adds an inactive ray to the pool.</summary>
    public BossLightRay AddNewRay(Transform? target)
    {
        var ray = Objects.Instantiate(_rayPrefab, Transform);
        (ray.Target, ray.Transform.LocalPosition, ray.SceneObject.IsActive) = (target, Vector3.Zero, false);
        _rays.Add(ray);
        return ray;
    }

    public void AddTarget(Transform target)
    {
        // With all ten initial rays in use, an eleventh target adds an eleventh ray, which then
        // stays in the pool.
        var free = _rays.Find(ray => !ray.SceneObject.IsActive) ?? AddNewRay(null);
        (free.Target, free.SceneObject.IsActive) = (target, true);
    }

    public void CleanUp() => _rays.ForEach(ray => ray.SceneObject.IsActive = false);

    protected override void OnStart()
    {
        for (var i = 0; i < InitialRays; i++)
            AddNewRay(null);
    }

    protected override void OnFrame()
    {
        // A ray whose target is gone stays active and keeps its last direction until CleanUp.
        foreach (var ray in _rays)
            if (ray.SceneObject.IsActive && ray.Target.Exists())
                ray.Transform.LookAt(ray.Target.Position);
    }
}
