using System.Numerics;

namespace Stage;

/// <summary>Holds all playing sources and the mixer volumes.</summary>
internal static class SoundWorld
{
    /// <summary>The volumes of the mixer groups, in the order of their numbers, before and after the last transition.</summary>
    private static Vector3 _from = Vector3.One;
    private static Vector3 _to = Vector3.One;
    private static double _began;
    private static float _seconds;
    private static (MixerSnapshot Snapshot, float Seconds)? _next;
    private static ISoundDevice? _device;

    public static List<AudioSource> Playing { get; } = [];

    /// <summary>Null until the device is open.</summary>
    public static ISoundDevice? Device => _device is { IsOpen: true } ? _device : null;

    /// <summary>
    /// The current volumes. They include a pending transition without a duration, so that sounds started in the same frame have the right
    /// volume.
    /// </summary>
    private static Vector3 Volumes =>
        _next is { Seconds: <= 0, Snapshot: var snapshot } ? VolumesOf(snapshot)
        : _seconds > 0 ? Vector3.Lerp(_from, _to, (float)Math.Clamp((Clock.RealTime - _began) / _seconds, 0, 1))
        : _to;

    public static void Start(StageOptions options)
    {
        _device = options.Sound;
        Playing.Clear();
        _from = _to = Vector3.One;
        _next = null;
    }

    /// <summary>Step 1 of a frame: advances playback in real time and removes finished sounds.</summary>
    public static void Advance()
    {
        if (_next is { } next)
        {
            _from = Volumes;
            _to = VolumesOf(next.Snapshot);
            _seconds = next.Seconds;
            _began = Clock.RealTime;
            _next = null;
        }
        for (var i = Playing.Count - 1; i >= 0; i--)
            if (!Playing[i].Advance())
                Playing.RemoveAt(i);
    }

    public static void Stop()
    {
        while (Playing.Count > 0)
            Playing[^1].Stop();
        _device = null;
    }

    /// <summary>
    /// The transition starts in the next frame, so that the last of several calls in one frame wins without a volume jump.
    /// </summary>
    public static void MoveTo(MixerSnapshot snapshot, float seconds) => _next = (snapshot, seconds);

    public static float VolumeOf(MixerGroup group) => Volumes[(int)group];

    private static Vector3 VolumesOf(MixerSnapshot snapshot) =>
        new(snapshot.SoundVolume, snapshot.MusicVolume, snapshot.SoundVolume * snapshot.ContinuousVolume);

    /// <summary>Returns the attenuation and pan of a spatial source, relative to the main camera.</summary>
    public static (float Volume, float Pan) Spatialize(AudioSource source)
    {
        if (Camera.Main is not { } camera)
            return (1, 0);
        var offset = source.Transform.Position - camera.Transform.Position;
        var distance = offset.Length();
        var range = Math.Max(source.FarDistance - source.NearDistance, 0.001f);
        var pan = distance > 0 ? Vector3.Dot(offset / distance, camera.Transform.Right) : 0;
        return (Math.Clamp((source.FarDistance - distance) / range, 0, 1), pan);
    }
}
