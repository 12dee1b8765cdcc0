/*
 * Drives an AudioSource frame by frame and checks its own state and what reaches a recording sound
 * device. The device is static because the base constructor, which starts the stage with it,
 * cannot be given an instance field. The tests here share it, so the constructor clears the volume
 * and starts left by an earlier one.
 */
namespace Stage.Tests.Sound;

public sealed class AudioSourceTests : StageTest
{
    private static readonly AudioClip OneSecond = new(1000, 1, new short[1000]);
    private static readonly RecordingSoundDevice Heard = new();
    private readonly AudioSource _source = new SceneObject("source").Add<AudioSource>();

    public AudioSourceTests()
        : base(new() { Sound = Heard, TestClock = DateTime.UnixEpoch })
    {
        _source.Clip = OneSecond;
        Heard.Volume = null;
        Heard.Started.Clear();
    }

    [Theory]
    [InlineData(0, 1, 10)]
    [InlineData(0.5f, 1, 15)]
    [InlineData(0, 2, 5)]
    public void A_sound_ends_in_the_first_frame_after_its_length(float delay, float pitch, int frames)
    {
        Clock.TimeScale = 0;
        _source.Pitch = pitch;
        _source.IsMuted = true;
        _source.Play(delay);

        // The end is due after (delay + 1 s / pitch) / 0.1 s frames: 0.5 + 1 gives 15, 1 / 2 gives
        // 5. Real time counts, as the time scale is 0.
        Run(frames - 1, 0.1f);
        Assert.True(_source.IsPlaying);
        Run(2, 0.1f);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void Hiding_stops_a_sound_and_a_stopped_delay_never_sounds()
    {
        _source.Loops = true;
        _source.Play();
        Run(25, 0.1f);
        // 2.5 s of a looping one-second clip is sample 500, give or take one frame of 100 samples.
        Assert.InRange(_source.SamplePosition, 400, 600);

        _source.SceneObject.IsActive = false;
        Assert.False(_source.IsPlaying);
        _source.Play();
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void The_last_of_two_transitions_wins_without_a_jump()
    {
        var (quiet, silent) = (new MixerSnapshot { SoundVolume = 0.5f }, new MixerSnapshot { SoundVolume = 0 });
        _source.Loops = true;
        _source.Play();
        Assert.Equal(1, Heard.Volume);

        silent.TransitionTo(0);
        quiet.TransitionTo(1);
        Run(6, 0.1f);
        // The fade sets out from 1, not from the 0 of the replaced snapshot: halfway to 0.5 is
        // 0.75.
        Assert.Equal(0.75f, Heard.Volume!.Value, 0.001f);
        silent.TransitionTo(1);
        Run(1, 0.1f);
        // 0.7 is 1 - 0.5 * 0.6, the next value of the quiet fade, and the new fade starts there. A
        // tenth of the way from 0.75 to 0 would be 0.675.
        Assert.Equal(0.7f, Heard.Volume!.Value, 0.001f);
        Run(11, 0.1f);
        Assert.Equal(0, Heard.Volume!.Value, 0.001f);
    }

    [Theory]
    [InlineData(3, 1, 1)]
    [InlineData(6, 0.5f, 1)]
    [InlineData(-20, 0, -1)]
    public void A_sound_in_the_world_fades_with_its_distance_and_comes_from_its_side(float x, float volume, float pan)
    {
        new SceneObject("camera").Add<Camera>();
        (_source.IsSpatial, _source.NearDistance, _source.FarDistance) = (true, 3, 9);
        _source.Transform.Position = new(x, 0, 0);

        _source.Play();

        // At x = 6 the volume is (9 - 6) / (9 - 3) = 0.5.
        Assert.Equal((volume, pan), (Heard.Volume!.Value, Heard.Pan));
    }

    [Fact]
    public void A_device_that_opens_late_joins_the_sounds_that_still_play()
    {
        var ended = new SceneObject("ended").Add<AudioSource>();
        Heard.IsOpen = false;
        ended.PlayOnce(new(1000, 1, new short[100]));
        _source.Play();
        Run(6, 0.1f);
        Assert.Empty(Heard.Started);

        Heard.IsOpen = true;
        Run(2, 0.1f);
        // The 100-sample sound was over after 0.1 s, so only the longer one starts, once, and 0.7
        // s into the clip.
        Assert.Equal([(OneSecond, 700)], Heard.Started);
    }

    private sealed class RecordingSoundDevice : ISoundDevice
    {
        public bool IsOpen { get; set; } = true;
        public List<(AudioClip Clip, int From)> Started { get; } = [];
        public float? Volume { get; set; }
        public float Pan { get; private set; }

        public void Start(int voice, AudioClip clip, bool loops, int from) => Started.Add((clip, from));

        public void Set(int voice, float volume, float pitch, float pan) => (Volume, Pan) = (volume, pan);

        public void Stop(int voice) { }
    }
}
