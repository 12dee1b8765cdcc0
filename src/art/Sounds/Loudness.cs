namespace Talvo.Art.Sounds;

/// <summary>Target loudness of each kind of sound in LUFS, and its measurement: the K-weighted energy of the loudest 400 ms.</summary>
internal static class Loudness
{
    public const float Music = -9;

    /// <summary>Deaths, crashes and explosions.</summary>
    public const float Impact = -12;

    /// <summary>Voices and warnings.</summary>
    public const float Call = -15;
    public const float Reward = -16;
    public const float Pickup = -18;

    /// <summary>Continuous sounds of gadgets and vehicles.</summary>
    public const float Loop = -22;
    public const float Ambience = -21;

    /// <summary>Coins, footsteps and moves, which play several times per second.</summary>
    public const float Move = -22;
    public const float Button = -24;

    private const float WindowSeconds = 0.4f;

    /// <summary>Calibrates the scale: a stereo sine wave of 1 kHz at full scale has 0 LUFS.</summary>
    private const float Offset = -0.691f;

    public static float Of(float[] left, float[] right)
    {
        var (leftEar, rightEar) = (Filters.KWeighting(), Filters.KWeighting());
        var energy = new float[left.Length];
        for (var i = 0; i < left.Length; i++)
            energy[i] = MathF.Pow(leftEar(left[i], 0), 2) + MathF.Pow(rightEar(right[i], 0), 2);

        const int window = (int)(WindowSeconds * AudioTrack.SampleRate);
        double sum = 0,
            loudest = 0;
        for (var i = 0; i < energy.Length; i++)
        {
            sum += energy[i] - (i < window ? 0 : energy[i - window]);
            loudest = Math.Max(loudest, sum);
        }
        return Offset + 10 * (float)Math.Log10(loudest / window);
    }
}
