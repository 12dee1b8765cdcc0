using Talvo.Pools;

namespace Talvo.Track;

/// <summary>A lane object that will stand on the track as soon as the runner is near enough.</summary>
public class Spawner
{
    public LaneObjectScheme scheme = null!;
    public string Name = "";

    /// <summary>They appear with this one.</summary>
    public readonly List<Spawner> Children = new(16);

    /// <summary>In the world.</summary>
    public SimpleTransform Transform;

    /// <summary>On the other side of the road, with <see cref="Mirror"/> only.</summary>
    public SimpleTransform MirrorTransform;
    public Road RoadSegment = null!;
    public float Speed;
    public float StartMovingDistance;

    /// <summary>How far the runner will have run there.</summary>
    public float DistanceFromStart;
    public float SpawnDistanceSqr;
    public bool Mirror;

    /// <summary>Lets spawners be used again.</summary>
    internal sealed class Recycling : ObjectFactory<Spawner>, ObjectReseter<Spawner>
    {
        public Spawner Create() => new();

        public void Reset(ref Spawner instance)
        {
            instance.Children.Clear();
            instance.Mirror = false;
        }
    }
}
