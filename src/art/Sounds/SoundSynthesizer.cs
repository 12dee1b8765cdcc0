/*
 * Turns a requested sound, coin pitch or voice call into an AudioClip. The public methods choose a
 * name and a recipe, and the private Make passes both to ArtCache and wraps the resulting bytes in
 * a clip. A recipe mixes layers of Tones functions on an AudioTrack, often filtering a nested
 * track before adding it, and Master then turns the mix into bytes at a given loudness. The
 * recipes here share no state: each call builds new tracks and new noise generators with fixed
 * seeds, because a generator advances with every sample read from it.
 */
using System.Runtime.InteropServices;
using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <summary>Synthesizes the game's sounds from oscillators, noise and envelopes.</summary>
public static partial class SoundSynthesizer
{
    /// <summary>Coins are quieter than other frequent sounds, because they play during most of a run and would cover the music.</summary>
    private const float CoinLoudness = Loudness.Move - 4;

    /// <summary>
    /// A pentatonic scale in the key of the music, in semitones above <see cref="GameSound.Coin"/>. It has no semitone steps, so that
    /// coins sound well together.
    /// </summary>
    public static IReadOnlyList<int> CoinScale { get; } = [-5, -3, 0, 2, 4, 7, 9, 12, 14];

    /// <summary>
    /// The enum member's name becomes the clip's name, so renaming a member also changes its cache
    /// entry. Composition is passed on as a delegate and does not run here.
    /// </summary>
    public static AudioClip Make(GameSound sound) => Make($"{sound}", () => Compose(sound));

    /// <summary>The sound of a collected coin, transposed.</summary>
    public static AudioClip MakeCoin(int semitones) => Make($"Coin {semitones:+0;-0;0}", () => Coin(semitones).Master(CoinLoudness));

    /// <summary>
    /// The name joins speaker and call, as in "Tenor Cheer", so speakers need different names. The
    /// record's text, which holds name, pitch and formant scale, goes along as the inputs, so a
    /// retuned voice of the same name presents different inputs to the cache.
    /// </summary>
    public static AudioClip MakeCall(Voice voice, VoiceCall call) =>
        Make($"{voice.Name} {call}", () => voice.Sing(call).Master(Loudness.Call), inputs: $"{voice}");

    /// <summary>
    /// The name must identify both the recipe and its loudness. "Coin" and "Coin 0", for example,
    /// are the same untransposed notes, but the first is mastered at Loudness.Move - 2 and the
    /// second at Loudness.Move - 4, so they need separate entries.
    /// </summary>
    private static AudioClip Make(string name, Func<byte[]> compose, string inputs = "")
    {
        var bytes = ArtCache.Get($"sounds/{name}", inputs, compose);
        // The cast reinterprets each pair of bytes as one 16-bit sample in the machine's byte
        // order, without converting anything, so compose must return samples in that form. Four
        // bytes become two samples. ToArray copies them into an array of their own, and the clip's
        // name omits the "sounds/" prefix.
        return new AudioClip(AudioTrack.SampleRate, 2, MemoryMarshal.Cast<byte, short>(bytes).ToArray()) { Name = name };
    }

    /// <summary>
    /// Pairs each sound with its recipe and its loudness; offsets such as Victory's + 4 place a
    /// sound relative to its group. Mastering happens here and not in the recipes, because some
    /// recipes are layers of others: Land and Button sound within CaseOpen, and Reward within
    /// LevelUp, where their level must follow the outer mix. A new GameSound needs an arm here, or
    /// composing it throws.
    /// </summary>
    private static byte[] Compose(GameSound sound) =>
        sound switch
        {
            GameSound.Coin => Coin(semitones: 0).Master(Loudness.Move - 2),
            GameSound.Land => Land().Master(Loudness.Move),
            GameSound.Slide => Slide().Master(Loudness.Move),
            GameSound.Footstep => Footstep().Master(Loudness.Move),
            GameSound.Jump => Jump().Master(Loudness.Move - 1),
            GameSound.LaneChange => LaneChange().Master(Loudness.Move - 2),
            GameSound.Hit => Hit().Master(Loudness.Impact),
            GameSound.Splash => Splash().Master(Loudness.Impact),
            GameSound.Kick => Kick().Master(Loudness.Reward),
            GameSound.Button => Button().Master(Loudness.Button),
            GameSound.ForwardButton => ForwardButton().Master(Loudness.Button),
            GameSound.BackButton => BackButton().Master(Loudness.Button),
            GameSound.CountdownTick => CountdownTick().Master(Loudness.Call),
            GameSound.Message => Message().Master(Loudness.Pickup),
            GameSound.GadgetCharged => GadgetCharged().Master(Loudness.Reward),
            GameSound.PowerUp => PowerUp().Master(Loudness.Pickup),
            GameSound.Spring => Spring().Master(Loudness.Pickup),
            GameSound.FreezeShot => FreezeShot().Master(Loudness.Pickup),
            GameSound.Freeze => Freeze().Master(Loudness.Pickup),
            GameSound.Flames => Flames().Master(Loudness.Loop),
            GameSound.Suction => Suction().Master(Loudness.Loop),
            GameSound.Unfold => Unfold().Master(Loudness.Pickup),
            GameSound.Wind => Wind().Master(Loudness.Loop),
            GameSound.Rockets => Rockets().Master(Loudness.Loop),
            GameSound.Engine => Engine().Master(Loudness.Loop),
            GameSound.Crash => Crash().Master(Loudness.Impact),
            GameSound.EngineRev => EngineRev().Master(Loudness.Pickup),
            GameSound.Skid => Skid().Master(Loudness.Pickup),
            GameSound.Whoosh => Whoosh().Master(Loudness.Pickup),
            GameSound.Coo => Coo().Master(Loudness.Pickup),
            GameSound.Wingbeats => Wingbeats().Master(Loudness.Pickup),
            GameSound.Magnet => Magnet().Master(Loudness.Loop),
            GameSound.Revive => Revive().Master(Loudness.Reward),
            GameSound.Roar => Roar().Master(Loudness.Call),
            GameSound.Laugh => Laugh().Master(Loudness.Call),
            GameSound.Explosion => Explosion().Master(Loudness.Impact),
            GameSound.ChargeUp => ChargeUp().Master(Loudness.Call),
            GameSound.Whistle => Whistle().Master(Loudness.Call),
            GameSound.DroneAlarm => DroneAlarm().Master(Loudness.Call),
            GameSound.LaserHum => LaserHum().Master(Loudness.Call),
            GameSound.Zap => Zap().Master(Loudness.Impact),
            GameSound.Shatter => Shatter().Master(Loudness.Pickup),
            GameSound.Milestone => Milestone().Master(Loudness.Reward),
            GameSound.Reward => Reward().Master(Loudness.Reward),
            GameSound.CaseOpen => CaseOpen().Master(Loudness.Reward),
            GameSound.CardReveal => CardReveal().Master(Loudness.Reward),
            GameSound.RewardFlight => RewardFlight().Master(Loudness.Reward),
            GameSound.LevelUp => LevelUp().Master(Loudness.Reward),
            GameSound.Victory => Victory().Master(Loudness.Reward + 4),
            GameSound.Defeat => Defeat().Master(Loudness.Reward),
            GameSound.Horn => Horn().Master(Loudness.Call),
            GameSound.Bell => Bell().Master(Loudness.Call),
            GameSound.LagoonAmbience => Ambience.Lagoon().Master(Loudness.Ambience),
            GameSound.CapitalAmbience => Ambience.Capital().Master(Loudness.Ambience),
            GameSound.JungleAmbience => Ambience.Jungle().Master(Loudness.Ambience),
            GameSound.TunnelAmbience => Ambience.Tunnel().Master(Loudness.Ambience),
            _ => throw new ArgumentOutOfRangeException(nameof(sound), sound, "No recipe exists for this sound."),
        };

    /// <summary>Two small bells, a fifth apart.</summary>
    private static AudioTrack Coin(int semitones) =>
        new AudioTrack(0.45f)
            .Add(0, 0.3f, 0.6f, Tone(Key(10 + semitones), 0.2f, 0.35f).Struck(0.25f), -0.2f)
            .Add(0.045f, 0.4f, 1, Tone(Key(17 + semitones), 0.2f, 0.3f).Struck(0.4f), 0.2f)
            .Add(0, 0.1f, 0.12f, Tone(5200).Struck(0.08f));

    /// <summary>A thud with enough midrange for small speakers.</summary>
    private static AudioTrack Land() =>
        new AudioTrack(0.3f)
            .Add(0, 0.28f, 0.5f, Glide(150, 62, 0.07f).Struck(0.25f))
            .Add(0, 0.2f, 0.6f, Glide(520, 240, 0.06f).Struck(0.16f))
            .Add(0, 5, Track(0.14f, Noise(2).Struck(0.12f)).BandPass(_ => 750));

    /// <summary>Cloth scraping over pavement.</summary>
    private static AudioTrack Slide() =>
        new AudioTrack(0.6f)
            .Add(0, 1, new AudioTrack(0.6f).Add(0, 0.58f, 2, Noise(3).Swelling(0.06f, 0.5f)).BandPass(at => 1500 - 1300 * at))
            .Add(0, 0.25f, new AudioTrack(0.6f).Add(0, 0.58f, 1, Noise(4).Swelling(0.04f, 0.45f)).HighPass(3500));

    /// <summary>Two soft knocks for heel and toe. The game plays the clip at about twice its speed.</summary>
    private static AudioTrack Footstep() =>
        new AudioTrack(0.25f)
            .Add(0, 0.16f, 0.7f, Glide(230, 95, 0.05f).Struck(0.14f))
            .Add(0, 3, Track(0.1f, Noise(5).Struck(0.08f)).BandPass(_ => 480))
            .Add(0.07f, 1.6f, Track(0.15f, Noise(7).Struck(0.1f)).BandPass(_ => 900));

    /// <summary>A heavy blow: noise, two tones that fall in pitch, and a low thump.</summary>
    private static AudioTrack Hit() =>
        new AudioTrack(0.8f)
            .Add(0, 0.45f, 0.5f, Glide(190, 42, 0.16f).Struck(0.45f))
            .Add(0, 0.5f, 0.7f, Glide(980, 330, 0.12f).Struck(0.4f))
            .Add(0, 0.5f, 0.4f, Glide(1460, 520, 0.12f).Struck(0.3f))
            .Add(0, 5, Track(0.4f, Noise(6).Struck(0.32f)).BandPass(at => 1300 - 1500 * at))
            .Reverb(0.35f, 0.5f);

    /// <summary>A splash, followed by rising bubbles.</summary>
    private static AudioTrack Splash()
    {
        // The filter's time runs over the nested 0.9 s track, so its frequency falls from 2800 to
        // 640 Hz. It would reach zero after about 1.17 s, so a longer splash needs a gentler
        // slope.
        var splash = new AudioTrack(1.1f)
            .Add(0, 0.25f, 0.8f, Glide(170, 55, 0.1f).Struck(0.22f))
            .Add(0, 2.2f, new AudioTrack(0.9f).Add(0, 0.85f, 1, Noise(41).Swelling(0.03f, 0.8f)).BandPass(at => 2800 - 2400 * at));
        // The remainder scatters the starting pitches without a random generator: 260, 307, 354,
        // 271, 318 and 365 Hz, each rising to 620. The last argument cycles through -0.3, 0 and
        // 0.3. The last bubble starts at 0.85 s and ends at 0.92, within the 1.1 s track.
        for (var bubble = 0; bubble < 6; bubble++)
            splash.Add(
                0.4f + bubble * 0.09f,
                0.07f,
                0.16f,
                Glide(260 + bubble * 47 % 130, 620, 0.05f).Struck(0.06f),
                (bubble % 3 - 1) * 0.3f
            );
        return splash.Reverb(0.2f, 0.5f);
    }

    /// <summary>A very short whoosh that ends in a slap.</summary>
    private static AudioTrack Kick() =>
        new AudioTrack(0.35f)
            .Add(0, 2, Track(0.05f, Noise(8).Swelling(0.03f, 0.02f)).BandPass(at => 1500 + 70000 * at))
            .Add(0.03f, 0.25f, 0.8f, Glide(760, 240, 0.05f).Struck(0.18f))
            .Add(0.03f, 2.5f, Track(0.2f, Noise(9).Struck(0.12f)).BandPass(_ => 2400))
            .Reverb(0.15f, 0.3f);

    /// <summary>Soft noise that rises in pitch.</summary>
    private static AudioTrack Jump() =>
        new AudioTrack(0.18f).Add(0, 0.15f, 1, Noise(10).Swelling(0.05f, 0.1f)).BandPass(at => 600 + 11000 * at);

    /// <summary>
    /// Noise like that of Jump, but shorter and with a smaller sweep, from 900 to 1600 Hz over its
    /// 0.1 s. Rise and fall add up to exactly the layer's length, so the noise fades to zero
    /// instead of being cut off.
    /// </summary>
    private static AudioTrack LaneChange() =>
        new AudioTrack(0.13f).Add(0, 0.1f, 1, Noise(28).Swelling(0.03f, 0.07f)).BandPass(at => 900 + 7000 * at);

    /// <summary>A synthesizer signal of two short notes and a long one.</summary>
    private static AudioTrack GadgetCharged()
    {
        var call = new AudioTrack(0.75f);
        // The nested loops add each note twice, 0.06 semitones above and below its pitch. For note
        // 2 that is about 495.6 and 492.2 Hz, which beat some 3.4 times per second and thicken the
        // tone. Multiplying by 5 also puts the two copies at -0.3 and 0.3. Each envelope spends 8
        // ms rising and the rest of the note falling, so a note must last longer than 0.008 s.
        foreach (var (start, note, length) in (ReadOnlySpan<(float, int, float)>)[(0, 2, 0.09f), (0.1f, 2, 0.09f), (0.2f, 7, 0.4f)])
        foreach (var detune in (ReadOnlySpan<float>)[-0.06f, 0.06f])
            call.Add(
                start,
                length,
                1,
                Tone(Key(note + detune), 0.9f, 0.8f, 0.7f, 0.6f, 0.5f, 0.4f, 0.3f).Swelling(0.008f, length - 0.008f),
                detune * 5
            );
        return call.Reverb(0.2f, 0.4f);
    }

    /// <summary>A slightly pitched wooden click.</summary>
    private static AudioTrack Button() =>
        new AudioTrack(0.14f).Add(0, 0.13f, 1, Glide(940, 700, 0.02f).Struck(0.09f)).Add(0, 0.05f, 0.3f, Tone(2350).Struck(0.03f));

    /// <summary>The click followed by a rising interval.</summary>
    private static AudioTrack ForwardButton() => Button(from: 880, to: 1320);

    /// <summary>Two muted notes, a falling minor third.</summary>
    private static AudioTrack Message() =>
        new AudioTrack(0.45f)
            .Add(0, 0.14f, 0.8f, Tone(Key(-2), 0.5f, 0.25f).Struck(0.11f))
            .Add(0.12f, 0.32f, 1, Tone(Key(-5), 0.5f, 0.25f).Struck(0.25f));

    /// <summary>A short beep. It is loud, because effects play at reduced volume until the countdown ends.</summary>
    private static AudioTrack CountdownTick() => new AudioTrack(0.3f).Add(0, 0.28f, 1, Tone(Key(14), 0.3f, 0.15f).Swelling(0.004f, 0.27f));

    /// <summary>
    /// Mirrors ForwardButton: from the same 880 Hz the second tone falls by about a fifth (880 /
    /// 590 is 1.49) instead of rising by one (1320 / 880 is 1.5).
    /// </summary>
    private static AudioTrack BackButton() => Button(from: 880, to: 590);

    /// <summary>
    /// Lays two tones over the click from the overload without parameters. The second tone enters
    /// at 0.06 s, while the first still sounds until 0.09, and ends at 0.26, exactly the track's
    /// length. Lengthening it means lengthening the track too.
    /// </summary>
    private static AudioTrack Button(float from, float to) =>
        new AudioTrack(0.26f)
            .Add(0, 1, Button())
            .Add(0, 0.09f, 0.5f, Tone(from, 0.3f).Struck(0.09f))
            .Add(0.06f, 0.2f, 0.6f, Tone(to, 0.3f).Struck(0.18f));
}
