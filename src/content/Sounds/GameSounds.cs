using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Environments;

namespace Talvo.Content.Sounds;

/// <summary>
/// The game's audio clips. Ambience is packed with the environments; all other clips go into the bundle that loads first.
/// </summary>
internal sealed class GameSounds : IContentProvider
{
    /// <summary>
    /// The repeating coin melody, as indices of notes in the scale. Successive notes always differ, also between repetitions.
    /// </summary>
    private static readonly int[] CoinLoop = [5, 6, 4, 5, 3, 4, 2, 4, 5, 7, 6, 4, 5, 3, 4, 2, 3, 5, 4, 6, 5, 7, 5, 4, 2, 3, 4, 6];

    /// <summary>Number of repetitions of the melody, enough for half a minute of uninterrupted coins.</summary>
    private const int CoinLoopRepeats = 8;

    private readonly Dictionary<GameSound, AudioClip> _clips = [];

    public AudioClip this[GameSound sound] => _clips[sound];

    /// <summary>The sounds of successive coins: first a rising scale, then a melody that repeats.</summary>
    public List<AudioClip> CoinMelody { get; } = [];

    public async Task AddTo(ContentBuilder content)
    {
        foreach (var clip in await content.Make("Composing sounds", Enum.GetValues<GameSound>(), SoundSynthesizer.Make))
        {
            var sound = Enum.Parse<GameSound>(clip.Name);
            _clips[sound] = clip;
            content.Bundle(BundleOf(sound)).Add(clip);
        }
        var steps = await content.Make("Tuning coins", SoundSynthesizer.CoinSteps, SoundSynthesizer.MakeCoin);
        AudioClip[] scale = [_clips[GameSound.Coin], .. steps];
        CoinMelody.AddRange(scale);
        for (var i = 0; i < CoinLoopRepeats; i++)
            CoinMelody.AddRange(CoinLoop.Select(note => scale[note]));
    }

    private static string BundleOf(GameSound sound) =>
        EnvironmentDefinition.All.FirstOrDefault(environment => environment.Ambience == sound)?.Bundle ?? "start";
}
