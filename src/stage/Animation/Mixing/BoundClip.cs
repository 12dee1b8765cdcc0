using System.Numerics;

namespace Stage;

/// <summary>A clip whose tracks are resolved against one object hierarchy.</summary>
internal sealed class BoundClip(AnimationClip clip, (ClipTrack Track, AnimatedTarget Target)[] tracks)
{
    /// <summary>True if every track has a target and all targets still exist.</summary>
    public bool IsFullyBound
    {
        get
        {
            foreach (var (_, target) in tracks)
            {
                if (!target.Exists)
                    return false;
            }
            return tracks.Length == clip.Tracks.Count;
        }
    }

    /// <summary>Blends in the clip's pose at the given time in seconds.</summary>
    public void Mix(float time, float weight)
    {
        time = clip.Wrap(time);
        foreach (var (track, target) in tracks)
            target.Mix(Evaluate(track, target.Kind, time), weight);
    }

    private static AnimatedValue Evaluate(ClipTrack track, AnimatedKind kind, float time)
    {
        var curves = track.Curves;
        switch (kind)
        {
            case AnimatedKind.Rotation:
                var angles = new Vector3(curves[0].Evaluate(time), curves[1].Evaluate(time), curves[2].Evaluate(time));
                return new(Geometry.FromEuler(angles).AsVector4());
            case AnimatedKind.Numbers:
                return new(new Vector4(Number(0), Number(1), Number(2), Number(3)));
            default:
                var steps = track.Steps;
                var last = 0;
                while (last + 1 < steps.Count && steps[last + 1].At <= time)
                    last++;
                return new(default, steps[last].Value);
        }

        float Number(int index) => index < curves.Length ? curves[index].Evaluate(time) : 0;
    }
}
