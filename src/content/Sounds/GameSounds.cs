using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Environments;

namespace Talvo.Content.Sounds;

/// <summary>
/// The game's audio clips. Ambience is packed with the environments; all other clips go into the bundle that loads first.
/// </summary>
internal sealed class GameSounds : IContentProvider
{
    /// <summary>Number of waves at the end of the coin melody, enough for more than a hundred coins in a row.</summary>
    private const int CoinWaves = 20;

    private readonly Dictionary<GameSound, AudioClip> _clips = [];

    public AudioClip this[GameSound sound] => _clips[sound];

    /// <summary>The sounds of successive coins: a rising scale, then waves through its upper part.</summary>
    public List<AudioClip> CoinMelody { get; } = [];

    public async Task AddTo(ContentBuilder content)
    {
        foreach (var clip in await content.Make("Composing sounds", Enum.GetValues<GameSound>(), SoundSynthesizer.Make))
        {
            var sound = Enum.Parse<GameSound>(clip.Name);
            _clips[sound] = clip;
            content.Bundle(BundleOf(sound)).Add(clip);
        }
        var scale = await content.Make("Tuning coins", SoundSynthesizer.CoinScale, SoundSynthesizer.MakeCoin);
        CoinMelody.AddRange(scale);
        for (var wave = 0; wave < CoinWaves; wave++)
            // The turning points are skewed, so that no note repeats when a clip is skipped.
            CoinMelody.AddRange([.. scale[3..^2].Reverse(), .. scale[5..]]);
    }

    private static string BundleOf(GameSound sound) =>
        EnvironmentDefinition.All.FirstOrDefault(environment => environment.Ambience == sound)?.Bundle ?? "start";
}
