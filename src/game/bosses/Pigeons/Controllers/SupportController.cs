using System.Numerics;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>
/// Flies an ally along the track ahead of the runner. The owner calls <see cref="SetView"/> and <see cref="Init"/> once, and may then spawn
/// and despawn the ally any number of times.
/// </summary>
public interface SupportController
{
    /// <summary>True to use the followed transform's lane instead of <see cref="Lane"/>.</summary>
    bool FollowLane { get; set; }

    /// <summary>Metres ahead of the followed transform.</summary>
    float Distance { get; set; }

    /// <summary>Radius of the sphere that detects <see cref="SupportTrigger"/> zones.</summary>
    float ConstraitColliderSize { get; set; }
    Lane Lane { get; set; }

    /// <summary>Relative to the track position.</summary>
    Vector3 FollowOffset { get; set; }
    SceneObject? ViewTemplate { get; }
    PathTransform? ToFollowTransform { get; set; }

    /// <summary>True while the view is shown, including its spawn and despawn animations.</summary>
    bool IsActive { get; }
    bool IsSpawning { get; }
    bool IsDespawning { get; }

    void SetView(SceneObject? template);
    uint GetId();
    void Spawn(Vector3 position, Quaternion rotation);
    Task AnimateSpawn(Vector3 position, Quaternion rotation);

    /// <summary>Instantiates the view, hidden. Returns false if no view was set.</summary>
    bool Init();
    void Reset();
    void Update(float deltatime);
    void DeSpawn();

    /// <param name="transform">The runner, if the ally leaves because the runner has died.</param>
    Task AnimateDespawn(Transform? transform);
    void Destroy();

    /// <summary>Returns a new controller with the same follow settings and no view.</summary>
    SupportController Clone();
}
