using Talvo.Pools;

namespace Talvo.Track;

/// <summary>A pending lane object that is spawned when the runner comes within range.</summary>
public class Spawner
{
    public LaneObjectScheme scheme = null!;
    public string Name = "";

    /// <summary>Spawned together with this one.</summary>
    public readonly List<Spawner> Children = new(16);

    /// <summary>World pose.</summary>
    public SimpleTransform Transform;

    /// <summary>World pose on the opposite side of the road; valid only if <see cref="Mirror"/> is set.</summary>
    public SimpleTransform MirrorTransform;
    public Road RoadSegment = null!;
    public float Speed;
    public float StartMovingDistance;

    /// <summary>Run distance at the spawner's position.</summary>
    public float DistanceFromStart;
    public float SpawnDistanceSqr;

    /// <inheritdoc cref="LaneObjectWrapper.IsBehindFork"/>
    public bool IsBehindFork;
    public bool Mirror;

    /// <summary>Creates and resets pooled spawners.</summary>
    internal sealed class Factory : ObjectFactory<Spawner>, ObjectReseter<Spawner>
    {
        public Spawner Create() => new();

        public void Reset(ref Spawner instance)
        {
            instance.Children.Clear();
            instance.Mirror = false;
        }
    }
}
