/*
 * Relates the length of frames to fixed steps, scaled time and real time. A Counter script in the
 * scene counts its steps and notes the delta of each late frame, while the tests choose the frame
 * length and time scale.
 */
namespace Stage.Tests;

public class ClockTests : StageTest
{
    private readonly Counter _counter;

    public ClockTests() => _counter = new SceneObject("counter").Add<Counter>();

    [Theory]
    [InlineData(1, 0.02f, 10, 10)]
    [InlineData(1, 0.005f, 10, 2)]
    [InlineData(0.5f, 0.02f, 10, 5)]
    [InlineData(0, 0.02f, 10, 0)]
    [InlineData(1, 3, 1, 5)] // a stall is clamped to 0.1 s
    [InlineData(5, 0.1f, 1, 10)] // at most ten steps per frame
    public void Fixed_steps_keep_up_with_scaled_time(float scale, float seconds, int frames, int steps)
    {
        // A frame of no length passes no time, so no step is counted before the scale is set. Then
        // ten frames of 0.005 s make 0.05 s, which holds two whole steps of 0.02 s.
        Run(1, 0);
        Clock.TimeScale = scale;

        Run(frames, seconds);

        Assert.Equal(steps, _counter.Steps);
    }

    [Fact]
    public void A_new_scale_counts_from_the_next_frame_on()
    {
        _counter.ScaleInFrame = 0.5f;

        Run(2);

        // The scale is set during the first frame, whose delta is already fixed at 0.02.
        Assert.Equal([0.02f, 0.01f], _counter.LateDeltas);
        Assert.Equal(0.03, Clock.Time, 5);
        Assert.Equal(0.04, Clock.RealTime, 5);
        Assert.Equal(DateTime.UnixEpoch.AddSeconds(0.04), Clock.UtcNow, TimeSpan.FromMicroseconds(1));
    }

    private sealed class Counter : Script
    {
        public int Steps;
        /// <summary>
        /// Negative means that the scale is left alone, since 0 is a valid scale.
        /// </summary>
        public float ScaleInFrame = -1;
        public readonly List<float> LateDeltas = [];

        protected override void OnFixedStep() => Steps++;

        protected override void OnFrame()
        {
            if (ScaleInFrame >= 0)
                Clock.TimeScale = ScaleInFrame;
        }

        protected override void OnLateFrame() => LateDeltas.Add(Clock.Delta);
    }
}
