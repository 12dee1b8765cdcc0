namespace Stage.Tests.Sound;

public sealed class AudioSourceTests : StageTest
{
    private static readonly AudioClip Second = new(1000, 1, new short[1000]);
    private readonly AudioSource _source = new SceneObject("source").Add<AudioSource>();

    public AudioSourceTests() => _source.Clip = Second;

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
        Assert.InRange(_source.SamplePosition, 400, 600);

        _source.SceneObject.IsActive = false;
        Assert.False(_source.IsPlaying);
        _source.Play();
        Assert.False(_source.IsPlaying);
    }
}
