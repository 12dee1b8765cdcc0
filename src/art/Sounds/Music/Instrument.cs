using static Talvo.Art.Sounds.Music.Timbres;

namespace Talvo.Art.Sounds.Music;

/// <param name="Play">Returns the waveform of a note as a function of seconds, given its frequency in hertz.</param>
internal sealed record Instrument(float Volume, Func<float, Func<float, float>> Play)
{
    /// <summary>-1 is left, 1 is right.</summary>
    public float Pan { get; init; }

    /// <summary>
    /// Volume of a slightly detuned copy of each note, which widens the stereo image and cannot be heard on a mono speaker.
    /// </summary>
    public float Width { get; init; }

    /// <summary>Seconds of fade-out after the end of a note.</summary>
    public float Release { get; init; } = 0.06f;

    public bool HasReverb { get; init; } = true;

    public static readonly Instrument DoubleBass = new(
        0.5f,
        Percussive((1, 1, 1.6f), (2, 0.55f, 0.9f), (3, 0.3f, 0.5f), (4, 0.2f, 0.3f), (5, 0.1f, 0.2f), (7, 0.06f, 0.1f))
    )
    {
        HasReverb = false,
    };

    public static readonly Instrument BassGuitar = new(
        0.46f,
        Percussive((1, 1, 1.2f), (2, 0.6f, 0.8f), (3, 0.4f, 0.5f), (4, 0.28f, 0.35f), (5, 0.18f, 0.25f), (6, 0.1f, 0.2f), (8, 0.06f, 0.1f))
    )
    {
        HasReverb = false,
    };

    public static readonly Instrument Vibraphone = new(
        0.37f,
        Tremolo(5.2f, 0.2f, Percussive((1, 1, 2.6f), (2, 0.35f, 1.2f), (4, 0.55f, 0.8f), (10, 0.16f, 0.2f)))
    )
    {
        Width = 0.42f,
        Release = 0.5f,
    };

    public static readonly Instrument Marimba = new(
        0.8f,
        Percussive((1, 1, 0.7f), (2, 0.35f, 0.5f), (3.9f, 0.5f, 0.3f), (9.2f, 0.2f, 0.08f))
    )
    {
        Width = 0.35f,
        Release = 0.3f,
    };

    public static readonly Instrument ElectricPiano = new(
        0.26f,
        Percussive((1, 1, 2), (2, -0.5f, 1), (3, 0.3f, 0.7f), (4, -0.25f, 0.5f), (6, 0.15f, 0.3f), (14, 0.07f, 0.1f))
    )
    {
        Pan = -0.45f,
        Width = 0.28f,
        Release = 0.12f,
    };

    public static readonly Instrument Guitar = new(0.43f, PluckedString())
    {
        Pan = -0.4f,
        Width = 0.32f,
        Release = 0.15f,
    };

    public static readonly Instrument Trumpet = new(0.155f, Sustained(0.05f, 0.005f, 1, 0.85f, 0.7f, 0.5f, 0.28f, 0.15f, 0.07f))
    {
        Pan = 0.2f,
        Width = 0.4f,
        Release = 0.1f,
    };

    public static readonly Instrument Brass = new(0.11f, Sustained(0.025f, 0, 1, 0.9f, 0.7f, 0.5f, 0.35f, 0.22f, 0.14f, 0.08f))
    {
        Pan = 0.4f,
        Width = 0.28f,
    };

    public static readonly Instrument Organ = new(
        0.158f,
        Tremolo(6.3f, 0.18f, Sustained(0.01f, 0, 1, 0.8f, 0.45f, 0.35f, 0, 0.2f, 0, 0.15f))
    )
    {
        Pan = 0.35f,
        Width = 0.32f,
    };
}
