using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Holds all active colliders and the overlaps of the last fixed step.</summary>
internal static class PhysicsWorld
{
    private static readonly List<Collider> Known = [];
    private static readonly List<Overlap> Overlaps = [];
    private static bool _findsBodies;

    public static List<BoxCollider2D> FlatColliders { get; } = [];
    public static ReadOnlySpan<Collider> Colliders => CollectionsMarshal.AsSpan(Known);

    public static void Start(StageOptions options) => Stop();

    public static void Add(Collider collider) => Known.Add(collider);

    public static void Remove(Collider collider) => Known.Remove(collider);

    /// <summary>Makes all colliders look up their rigid body again in the next step.</summary>
    public static void FindBodies() => _findsBodies = true;

    /// <summary>The second half of a fixed step: detects overlaps and raises the trigger callbacks.</summary>
    public static void Step()
    {
        Overlaps.RemoveAll(static overlap => !overlap.IsThere || !overlap.A.TakesPart || !overlap.B.TakesPart);
        foreach (ref var overlap in CollectionsMarshal.AsSpan(Overlaps))
            overlap.IsThere = overlap.IsNew = false;

        foreach (var collider in Colliders)
            collider.EnterStep(_findsBodies);
        _findsBodies = false;

        FindOverlaps(Overlaps.Count);
        RaiseCalls();
    }

    public static void Stop()
    {
        Known.Clear();
        Overlaps.Clear();
        FlatColliders.Clear();
    }

    private static void FindOverlaps(int knownBefore)
    {
        var colliders = Colliders;
        for (var i = 0; i < colliders.Length; i++)
        {
            var moving = colliders[i];
            if (moving is not { TakesPart: true, Body: { } body })
                continue;
            for (var k = 0; k < colliders.Length; k++)
            {
                var other = colliders[k];
                var isTestedAlready = k <= i && other.Body != null;
                if (!isTestedAlready && other.TakesPart && other.Body != body && moving.Meets(other, out var since))
                    Note(moving, other, since, knownBefore);
            }
        }
    }

    /// <summary>New overlaps are appended after the existing ones, ordered by time of impact.</summary>
    private static void Note(Collider a, Collider b, float since, int knownBefore)
    {
        foreach (ref var overlap in CollectionsMarshal.AsSpan(Overlaps)[..knownBefore])
        {
            if ((overlap.A == a && overlap.B == b) || (overlap.A == b && overlap.B == a))
            {
                overlap.IsThere = true;
                return;
            }
        }
        var place = Overlaps.Count;
        while (place > knownBefore && Overlaps[place - 1].Since > since)
            place--;
        Overlaps.Insert(place, new(a, b, since));
    }

    private static void RaiseCalls()
    {
        for (var i = 0; i < Overlaps.Count; i++)
        {
            var overlap = Overlaps[i];
            var call =
                !overlap.IsThere ? ScriptCall.TriggerExit
                : overlap.IsNew ? ScriptCall.TriggerEnter
                : ScriptCall.TriggerStay;
            Tell(overlap.A, overlap.B, call);
            Tell(overlap.B, overlap.A, call);
        }
    }

    /// <summary>Stops as soon as an earlier callback has deactivated either collider.</summary>
    private static void Tell(Collider listener, Collider other, ScriptCall call)
    {
        var components = listener.SceneObject.Components;
        for (var i = 0; i < components.Count && listener.TakesPart && other.TakesPart; i++)
        {
            if (components[i] is Script { TakesPart: true, HasStarted: true } script)
                script.Invoke(call, other);
        }
    }
}
