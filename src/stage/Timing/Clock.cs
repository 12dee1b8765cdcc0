using System.Diagnostics;

namespace Stage;

/// <summary>The time of the game and of the world around it.</summary>
public static class Clock
{
    /// <summary>The scaled time between two fixed steps.</summary>
    public const float FixedDelta = 0.02f;
    private const float LongestDelta = 0.1f;
    private const int MostFixedSteps = 10;

    /// <summary>Sums of frame times miss round numbers by a little.</summary>
    private const double Tolerance = 1e-5;

    private static DateTime? _testStart;
    private static long _start = Stopwatch.GetTimestamp();
    private static double _testTime;
    private static double _sinceFixedStep;

    /// <summary>Scaled, the same all frame long, exactly 0 at scale 0.</summary>
    public static float Delta { get; private set; }

    /// <summary>Never more than 0.1, so that a stall makes nothing jump.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>0 or more. What is written counts from the next frame on.</summary>
    public static float TimeScale
    {
        get;
        set => field = MathF.Max(0, value);
    } = 1;

    /// <summary>Scaled seconds since the program started.</summary>
    public static double Time { get; private set; }

    /// <summary>Real seconds since the program started, moving on within a frame.</summary>
    public static double RealTime => _testStart != null ? _testTime : Stopwatch.GetElapsedTime(_start).TotalSeconds;
    public static DateTime UtcNow => _testStart?.AddSeconds(_testTime) ?? DateTime.UtcNow;
    public static int FrameCount { get; private set; }

    /// <summary>Real time moves only with the frames.</summary>
    internal static bool IsTest => _testStart != null;

    /// <summary>The <see cref="Time"/> at which so many seconds from now have passed.</summary>
    internal static double TimeIn(float seconds) => Time + seconds - Tolerance;

    /// <summary>The <see cref="RealTime"/> at which so many seconds from now have passed.</summary>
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

    internal static void Advance(float seconds)
    {
        _testTime += seconds;
        UnscaledDelta = Math.Clamp(seconds, 0, LongestDelta);
        Delta = UnscaledDelta * TimeScale;
        Time += Delta;
        FrameCount++;
    }

    /// <summary>How many fixed steps are due. Of a long backlog only the first ten are made up for.</summary>
    internal static int TakeFixedSteps()
    {
        _sinceFixedStep += Delta;
        var steps = (int)(_sinceFixedStep / FixedDelta);
        _sinceFixedStep = steps > MostFixedSteps ? 0 : _sinceFixedStep - steps * (double)FixedDelta;
        return Math.Min(steps, MostFixedSteps);
    }
}
