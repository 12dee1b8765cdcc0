using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Environments;

namespace Talvo.Content.Sounds;

/// <summary>
/// The game's audio clips. Ambience is packed with the environments; all other clips go into the bundle that loads first.
/// </summary>
internal sealed class GameSounds : IContentProvider
{
    private readonly Dictionary<GameSound, AudioClip> _clips = [];

    public AudioClip this[GameSound sound] => _clips[sound];

    /// <summary>The notes of the coins, from low to high.</summary>
    public List<AudioClip> CoinScale { get; } = [];

    public async Task AddTo(ContentBuilder content)
    {
        foreach (var clip in await content.Make("Composing sounds", Enum.GetValues<GameSound>(), SoundSynthesizer.Make))
        {
            var sound = Enum.Parse<GameSound>(clip.Name);
            _clips[sound] = clip;
            content.Bundle(BundleOf(sound)).Add(clip);
        }
        CoinScale.AddRange(await content.Make("Tuning coins", SoundSynthesizer.CoinScale, SoundSynthesizer.MakeCoin));
    }

    private static string BundleOf(GameSound sound) =>
        EnvironmentDefinition.All.FirstOrDefault(environment => environment.Ambience == sound)?.Bundle ?? "start";
}
