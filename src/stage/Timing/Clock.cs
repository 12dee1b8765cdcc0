using System.Diagnostics;

namespace Stage;

/// <summary>Scaled game time and real time.</summary>
public static class Clock
{
    /// <summary>The scaled time between two fixed steps.</summary>
    public const float FixedDelta = 0.02f;
    private const float MaxDelta = 0.1f;
    private const int MaxFixedSteps = 10;

    /// <summary>Absorbs the rounding error in sums of frame times.</summary>
    private const double Tolerance = 1e-5;

    private static DateTime? _testStart;
    private static long _start = Stopwatch.GetTimestamp();
    private static double _testTime;
    private static double _sinceFixedStep;

    /// <summary>Scaled frame time. It is constant within a frame and exactly 0 at time scale 0.</summary>
    public static float Delta { get; private set; }

    /// <summary>Capped at 0.1 s, so that a stall does not make objects jump.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>0 or more. A change takes effect in the next frame.</summary>
    public static float TimeScale
    {
        get;
        set => field = MathF.Max(0, value);
    } = 1;

    /// <summary>Scaled seconds since the program started.</summary>
    public static double Time { get; private set; }

    /// <summary>Real seconds since the program started; it advances within a frame.</summary>
    public static double RealTime => _testStart != null ? _testTime : Stopwatch.GetElapsedTime(_start).TotalSeconds;
    public static DateTime UtcNow => _testStart?.AddSeconds(_testTime) ?? DateTime.UtcNow;
    public static int FrameCount { get; private set; }

    /// <summary>True if real time advances only with the frames.</summary>
    internal static bool IsTest => _testStart != null;

    /// <summary>The value of <see cref="Time"/> after the given number of seconds.</summary>
    internal static double TimeIn(float seconds) => Time + seconds - Tolerance;

    /// <summary>The value of <see cref="RealTime"/> after the given number of seconds.</summary>
    internal static double RealTimeIn(float seconds) => RealTime + seconds - Tolerance;

    internal static void Start(DateTime? testStart)
    {
        _testStart = testStart;
        _start = Stopwatch.GetTimestamp();
        _testTime = 0;
        _sinceFixedStep = 0;
        Delta = UnscaledDelta = 0;
        TimeScale = 1;
        Time = 0;
        FrameCount = 0;
    }

    /// <summary>Simulates a change of the system clock in a test. Real time is not affected.</summary>
    internal static void SetForward(TimeSpan change) => _testStart += change;

    /// <summary>Simulates work in a test that takes real time within a frame.</summary>
    internal static void Spend(double seconds) => _testTime += seconds;

    internal static void Advance(float seconds)
    {
        _testTime += seconds;
        UnscaledDelta = Math.Clamp(seconds, 0, MaxDelta);
        Delta = UnscaledDelta * TimeScale;
        Time += Delta;
        FrameCount++;
    }

    /// <summary>Returns the number of fixed steps due, at most ten; a longer backlog is dropped.</summary>
    internal static int TakeFixedSteps()
    {
        _sinceFixedStep += Delta;
        var steps = (int)(_sinceFixedStep / FixedDelta);
        _sinceFixedStep = steps > MaxFixedSteps ? 0 : _sinceFixedStep - steps * (double)FixedDelta;
        return Math.Min(steps, MaxFixedSteps);
    }
}
