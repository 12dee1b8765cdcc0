using System.Runtime.InteropServices;
using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <summary>Synthesizes the game's sounds from oscillators, noise and envelopes.</summary>
public static partial class SoundSynthesizer
{
    private const float CoinPeak = 0.4f;

    /// <summary>A major scale, in semitones above <see cref="GameSound.Coin"/>.</summary>
    public static IReadOnlyList<int> CoinSteps { get; } = [2, 4, 5, 7, 9, 11, 12];

    public static AudioClip Make(GameSound sound) => Make($"{sound}", () => Compose(sound));

    /// <summary>The coin sound, transposed upwards.</summary>
    public static AudioClip MakeCoin(int semitones) => Make($"Coin +{semitones}", () => Coin(semitones).ToBytes(CoinPeak));

    public static AudioClip MakeCall(Voice voice, VoiceCall call) =>
        Make($"{voice.Name} {call}", () => voice.Sing(call).ToBytes(peak: 0.55f), inputs: $"{voice}");

    private static AudioClip Make(string name, Func<byte[]> compose, string inputs = "")
    {
        var bytes = ArtCache.Get($"sounds/{name}", inputs, compose);
        return new AudioClip(AudioTrack.SampleRate, 2, MemoryMarshal.Cast<byte, short>(bytes).ToArray()) { Name = name };
    }

    /// <summary>The peaks set the relative loudness; frequent sounds are quieter.</summary>
    private static byte[] Compose(GameSound sound) =>
        sound switch
        {
            GameSound.Coin => Coin(semitones: 0).ToBytes(CoinPeak),
            GameSound.Land => Land().ToBytes(0.6f),
            GameSound.Slide => Slide().ToBytes(0.45f),
            GameSound.Footstep => Footstep().ToBytes(0.25f),
            GameSound.Hit => Hit().ToBytes(0.9f),
            GameSound.Button => Button().ToBytes(0.45f),
            GameSound.ForwardButton => ForwardButton().ToBytes(0.45f),
            GameSound.BackButton => BackButton().ToBytes(0.45f),
            GameSound.CountdownTick => CountdownTick().ToBytes(0.9f),
            GameSound.GadgetCharged => Button(from: 1320, to: 1760).ToBytes(0.4f),
            GameSound.PowerUp => PowerUp().ToBytes(0.5f),
            GameSound.Spring => Spring().ToBytes(0.5f),
            GameSound.FreezeShot => FreezeShot().ToBytes(0.5f),
            GameSound.Freeze => Freeze().ToBytes(0.55f),
            GameSound.Flames => Flames().ToBytes(0.4f),
            GameSound.Suction => Suction().ToBytes(0.3f),
            GameSound.Unfold => Unfold().ToBytes(0.5f),
            GameSound.Wind => Wind().ToBytes(0.35f),
            GameSound.Rockets => Rockets().ToBytes(0.4f),
            GameSound.Engine => Engine().ToBytes(0.3f),
            GameSound.Crash => Crash().ToBytes(0.85f),
            GameSound.EngineRev => EngineRev().ToBytes(0.6f),
            GameSound.Skid => Skid().ToBytes(0.4f),
            GameSound.Whoosh => Whoosh().ToBytes(0.4f),
            GameSound.Coo => Coo().ToBytes(0.5f),
            GameSound.Wingbeats => Wingbeats().ToBytes(0.4f),
            GameSound.Magnet => Magnet().ToBytes(0.21f),
            GameSound.Revive => Revive().ToBytes(0.8f),
            GameSound.Roar => Roar().ToBytes(0.7f),
            GameSound.Laugh => Laugh().ToBytes(0.7f),
            GameSound.Explosion => Explosion().ToBytes(0.8f),
            GameSound.ChargeUp => ChargeUp().ToBytes(0.35f),
            GameSound.Whistle => Whistle().ToBytes(0.22f),
            GameSound.DroneAlarm => DroneAlarm().ToBytes(0.22f),
            GameSound.LaserHum => LaserHum().ToBytes(0.25f),
            GameSound.Zap => Zap().ToBytes(0.75f),
            GameSound.Shatter => Shatter().ToBytes(0.65f),
            GameSound.Reward => Reward().ToBytes(0.45f),
            GameSound.CaseOpen => CaseOpen().ToBytes(0.6f),
            GameSound.CardReveal => CardReveal().ToBytes(0.5f),
            GameSound.RewardFlight => RewardFlight().ToBytes(0.45f),
            GameSound.LevelUp => LevelUp().ToBytes(0.55f),
            GameSound.Horn => Horn().ToBytes(0.22f),
            GameSound.Bell => Bell().ToBytes(0.22f),
            GameSound.MenuMusic => LoungeMusic.Play().ToBytes(0.8f),
            GameSound.RunMusic => ChaseMusic.Play().ToBytes(0.8f),
            GameSound.LagoonAmbience => Ambience.Lagoon().ToBytes(0.25f),
            GameSound.CapitalAmbience => Ambience.Capital().ToBytes(0.35f),
            GameSound.JungleAmbience => Ambience.Jungle().ToBytes(0.25f),
            GameSound.TunnelAmbience => Ambience.Tunnel().ToBytes(0.3f),
            _ => throw new ArgumentOutOfRangeException(nameof(sound), sound, "No recipe exists for this sound."),
        };

    /// <summary>Two small bells, a fifth apart.</summary>
    private static AudioTrack Coin(int semitones) =>
        new AudioTrack(0.45f)
            .Add(0, 0.3f, 0.6f, Tone(Key(10 + semitones), 0.2f, 0.35f).Struck(0.25f), -0.2f)
            .Add(0.045f, 0.4f, 1, Tone(Key(17 + semitones), 0.2f, 0.3f).Struck(0.4f), 0.2f)
            .Add(0, 0.1f, 0.12f, Tone(5200).Struck(0.08f));

    /// <summary>A thud on stone.</summary>
    private static AudioTrack Land() =>
        new AudioTrack(0.3f)
            .Add(0, 0.28f, 1, Glide(150, 62, 0.07f).Struck(0.25f))
            .Add(0, 5, new AudioTrack(0.12f).Add(0, 0.12f, 1, Noise(2).Struck(0.1f)).LowPass(900));

    /// <summary>Cloth scraping over pavement.</summary>
    private static AudioTrack Slide() =>
        new AudioTrack(0.6f)
            .Add(0, 1, new AudioTrack(0.6f).Add(0, 0.58f, 2, Noise(3).Swelling(0.06f, 0.5f)).BandPass(at => 1500 - 1300 * at))
            .Add(0, 0.25f, new AudioTrack(0.6f).Add(0, 0.58f, 1, Noise(4).Swelling(0.04f, 0.45f)).HighPass(3500));

    private static AudioTrack Footstep() =>
        new AudioTrack(0.12f)
            .Add(0, 0.1f, 1, Glide(170, 85, 0.03f).Struck(0.08f))
            .Add(0, 3.5f, new AudioTrack(0.06f).Add(0, 0.06f, 1, Noise(5).Struck(0.04f)).LowPass(2200));

    /// <summary>A dull thump with a crack and a short reverb.</summary>
    private static AudioTrack Hit() =>
        new AudioTrack(0.7f)
            .Add(0, 0.45f, 1, Glide(190, 42, 0.16f).Struck(0.45f))
            .Add(0, 3, new AudioTrack(0.2f).Add(0, 0.2f, 1, Noise(6).Struck(0.14f)).BandPass(_ => 1300))
            .Add(0.01f, 0.3f, 0.22f, Tone(311, 0.5f, 0.5f, 0.3f).Struck(0.3f))
            .Reverb(0.35f, 0.5f);

    /// <summary>A slightly pitched wooden click.</summary>
    private static AudioTrack Button() =>
        new AudioTrack(0.14f).Add(0, 0.13f, 1, Glide(940, 700, 0.02f).Struck(0.09f)).Add(0, 0.05f, 0.3f, Tone(2350).Struck(0.03f));

    /// <summary>The click followed by a rising interval.</summary>
    private static AudioTrack ForwardButton() => Button(from: 880, to: 1320);

    /// <summary>A short beep. It plays while a pause has turned the effects down, so its peak is high.</summary>
    private static AudioTrack CountdownTick() => new AudioTrack(0.2f).Add(0, 0.18f, 1, Tone(990, 0.3f).Struck(0.16f));

    private static AudioTrack BackButton() => Button(from: 880, to: 590);

    private static AudioTrack Button(float from, float to) =>
        new AudioTrack(0.26f)
            .Add(0, 1, Button())
            .Add(0, 0.09f, 0.5f, Tone(from, 0.3f).Struck(0.09f))
            .Add(0.06f, 0.2f, 0.6f, Tone(to, 0.3f).Struck(0.18f));
}
