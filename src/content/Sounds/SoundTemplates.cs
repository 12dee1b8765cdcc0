using Talvo.Art.Sounds;
using Talvo.Art.Sounds.Music;
using Talvo.Content.Building;
using Talvo.Sounds;

namespace Talvo.Content.Sounds;

/// <summary>Templates of the non-positional audio: mixer, music, GUI sounds and ambience.</summary>
internal sealed class SoundTemplates : IContentProvider
{
    /// <summary>The sound effect group in which consecutive coins form a melody.</summary>
    public const string CoinGroup = "Coins";

    /// <summary>The sound effect group that skips horns that follow another one too closely.</summary>
    public const string HornGroup = "Horns";

    /// <summary>Scaled seconds without a coin after which the melody starts again near the bottom. Most gaps between rows are shorter.</summary>
    private const float CoinStreakGap = 1.5f;

    /// <summary>Minimum scaled seconds between two coin sounds. The coins of a row are farther apart, those of a vacuum are not.</summary>
    private const float CoinInterval = 0.09f;

    /// <summary>Minimum scaled seconds between two horns. During a ride, a van sets off every second.</summary>
    private const float HornInterval = 4;

    private GameSounds _sounds = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _sounds = await content.Of<GameSounds>();
        var start = content.Bundle("start");
        start.Add(MakeMixer());
        start.Add(await MakeMusic(content));
        start.Add(MakeClicks());
        content.Bundle("common").Add(MakeAmbience());
    }

    private static SceneObject MakeMixer()
    {
        const float music = 0.45f;
        var mixer = SceneObject.Template("SoundManager").Add<SoundManager>();
        (mixer.Gui, mixer.GuiNoSound, mixer.GuiNoMusic) = (Volumes(1, music), Volumes(0, music), Volumes(1, 0));
        (mixer.Ingame, mixer.IngameNoSound, mixer.IngameNoMusic) = (Volumes(1, music), Volumes(0, music), Volumes(1, 0));
        (mixer.Pause, mixer.PauseNoSound, mixer.PauseNoMusic) = (Volumes(0.3f, 0.2f), Volumes(0, 0.2f), Volumes(0.3f, 0));
        mixer.Pause.ContinuousVolume = mixer.PauseNoMusic.ContinuousVolume = 0;
        mixer.MuteAll = Volumes(0, 0);
        var coins = mixer.SceneObject.Add<VariedSequenceEffectGroup>();
        (coins._groupName, coins._minElapsedTime, coins._maxElapsedTime) = (CoinGroup, CoinInterval, CoinStreakGap);
        var horns = mixer.SceneObject.Add<TimedSequenceEffectGroup>();
        (horns._groupName, horns._minElapsedTime) = (HornGroup, HornInterval);
        mixer._groupEffects = [coins, horns];
        return mixer.SceneObject;
    }

    private static MixerSnapshot Volumes(float sound, float music) => new() { SoundVolume = sound, MusicVolume = music };

    private static async Task<SceneObject> MakeMusic(ContentBuilder content)
    {
        var manager = SceneObject.Template("MusicManager").Add<MusicManager>();
        manager.InMenuMusicPlayer = MakePlayer(manager, "Menu", await Record(MusicPiece.Hideout));
        manager.InGameMusicPlayer = MakePlayer(manager, "Run", await Record(MusicPiece.Chase, MusicPiece.Rooftops));
        return manager.SceneObject;

        Task<AudioClip[]> Record(params MusicPiece[] pieces) => content.Make("Recording music", pieces, Soundtrack.Record);
    }

    private static MusicPlayer MakePlayer(MusicManager manager, string name, AudioClip[] tracks)
    {
        var player = new SceneObject(name, manager.Transform).Add<MusicPlayer>();
        player.Overlap = true;
        player.Clips = [.. tracks];
        player.MainAudioSource = player.SceneObject.Add<AudioSource>();
        player.MainAudioSource.Group = MixerGroup.Music;
        return player;
    }

    private SceneObject MakeClicks()
    {
        var clicks = SceneObject.Template("GUISoundManager").Add<GUISoundManager>();
        clicks._audioSource = new SceneObject("Voice", clicks.Transform).Add<AudioSource>();
        clicks._defaultClip = _sounds[GameSound.Button];
        clicks._onClickPlayDefault = true;
        clicks._groups =
        [
            new() { Group = GUISoundGroup.FORWARD, AudioClip = _sounds[GameSound.ForwardButton] },
            new() { Group = GUISoundGroup.BACK, AudioClip = _sounds[GameSound.BackButton] },
        ];
        clicks.maxAudiosources = 4;
        return clicks.SceneObject;
    }

    private static SceneObject MakeAmbience()
    {
        var ambience = SceneObject.Template("AmbientSound").Add<AudioSource>();
        ambience.Loops = true;
        return ambience.SceneObject;
    }
}
