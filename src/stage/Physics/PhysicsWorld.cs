using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Holds all active colliders and the overlaps of the last fixed step.</summary>
internal static class PhysicsWorld
{
    private static readonly List<Collider> Active = [];
    private static readonly List<OverlapPair> Overlaps = [];
    private static bool _findsBodies;

    public static List<BoxCollider2D> Colliders2D { get; } = [];
    public static ReadOnlySpan<Collider> Colliders => CollectionsMarshal.AsSpan(Active);

    public static void Start() => Stop();

    public static void Add(Collider collider) => Active.Add(collider);

    public static void Remove(Collider collider) => Active.Remove(collider);

    /// <summary>Makes all colliders look up their rigid body again in the next step.</summary>
    public static void FindBodies() => _findsBodies = true;

    /// <summary>The second half of a fixed step: detects overlaps and raises the trigger callbacks.</summary>
    public static void Step()
    {
        Overlaps.RemoveAll(static overlap => !overlap.IsOverlapping || !overlap.A.IsSimulated || !overlap.B.IsSimulated);
        foreach (ref var overlap in CollectionsMarshal.AsSpan(Overlaps))
            overlap.IsOverlapping = overlap.IsNew = false;

        foreach (var collider in Colliders)
            collider.EnterStep(_findsBodies);
        _findsBodies = false;

        FindOverlaps(Overlaps.Count);
        RaiseCalls();
    }

    public static void Stop()
    {
        Active.Clear();
        Overlaps.Clear();
        Colliders2D.Clear();
    }

    private static void FindOverlaps(int knownBefore)
    {
        var colliders = Colliders;
        for (var i = 0; i < colliders.Length; i++)
        {
            var moving = colliders[i];
            if (moving is not { IsSimulated: true, Body: { } body })
                continue;
            for (var k = 0; k < colliders.Length; k++)
            {
                var other = colliders[k];
                var isTestedAlready = k <= i && other.Body != null;
                if (!isTestedAlready && other.IsSimulated && other.Body != body && moving.Intersects(other, out var since))
                    RecordOverlap(moving, other, since, knownBefore);
            }
        }
    }

    /// <summary>New overlaps are appended after the existing ones, ordered by time of impact.</summary>
    private static void RecordOverlap(Collider a, Collider b, float since, int knownBefore)
    {
        foreach (ref var overlap in CollectionsMarshal.AsSpan(Overlaps)[..knownBefore])
        {
            if ((overlap.A == a && overlap.B == b) || (overlap.A == b && overlap.B == a))
            {
                overlap.IsOverlapping = true;
                return;
            }
        }
        var index = Overlaps.Count;
        while (index > knownBefore && Overlaps[index - 1].TimeOfImpact > since)
            index--;
        Overlaps.Insert(index, new(a, b, since));
    }

    private static void RaiseCalls()
    {
        for (var i = 0; i < Overlaps.Count; i++)
        {
            var overlap = Overlaps[i];
            var call =
                !overlap.IsOverlapping ? ScriptCallback.TriggerExit
                : overlap.IsNew ? ScriptCallback.TriggerEnter
                : ScriptCallback.TriggerStay;
            Notify(overlap.A, overlap.B, call);
            Notify(overlap.B, overlap.A, call);
        }
    }

    /// <summary>Stops as soon as an earlier callback has deactivated either collider.</summary>
    private static void Notify(Collider listener, Collider other, ScriptCallback call)
    {
        var components = listener.SceneObject.Components;
        for (var i = 0; i < components.Count && listener.IsSimulated && other.IsSimulated; i++)
        {
            if (components[i] is Script { IsRunning: true, HasStarted: true } script)
                script.Invoke(call, other);
        }
    }
}
