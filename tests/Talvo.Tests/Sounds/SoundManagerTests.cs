/*
 * Checks which sound and music volumes a SoundManager leaves in the mixer as it is muted, moved
 * into a run, sent to the background or made anew. Make instantiates a manager from a template
 * whose snapshots all differ, and MixerVolumes reads the resulting pair back from SoundWorld. The
 * mute choice outlives a manager, so a second call of Make stands for a restart.
 */
using Talvo.Events;
using Talvo.Sounds;

namespace Talvo.Tests.Sounds;

public sealed class SoundManagerTests : StageTest
{
    private readonly DirectoryInfo _folder;

    public SoundManagerTests()
        : this(Directory.CreateTempSubdirectory()) { }

    /// <summary>
    /// The folder has to exist before the base constructor receives its path, and is kept here so
    /// that Dispose can delete it.
    /// </summary>
    private SoundManagerTests(DirectoryInfo folder)
        : base(new() { DataFolder = folder.FullName, TestClock = DateTime.UnixEpoch }) => _folder = folder;

    public override void Dispose()
    {
        EventLocator.Destroy();
        base.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void Muting_persists_across_states_and_restarts()
    {
        var sounds = Make();
        Assert.Equal((1, 0.5f), MixerVolumes());

        sounds.SetMuteMusic(true);
        sounds.ApplyIngame(0);
        Assert.Equal((0.8f, 0), MixerVolumes());
        Assert.Equal(("False", "True"), (Preferences.GetString("isSoundMuted"), Preferences.GetString("isMusicMuted")));

        // No state is applied to the second manager, so it shows the menu volumes with the stored
        // music mute: (1, 0).
        Make();
        Assert.Equal((1, 0), MixerVolumes());
    }

    [Fact]
    public void Music_that_starts_with_the_game_has_the_volume_of_the_menus()
    {
        Make();
        Assert.Equal(0.5f, SoundWorld.VolumeOf(MixerGroup.Music));
    }

    [Fact]
    public void In_the_background_all_is_silent_and_a_switch_counts_when_the_player_is_back()
    {
        var sounds = Make();
        var pause = EventLocator.Find<PauseEvents>().OnAppPausedOrLostFocus;

        pause.Raise(true);
        // The sound switch is turned on and off again, so only the music stays muted on return.
        sounds.SetMuteSound(true);
        sounds.SetMuteSound(false);
        sounds.SetMuteMusic(true);
        Assert.Equal((0, 0), MixerVolumes());

        pause.Raise(false);
        Assert.Equal((1, 0), MixerVolumes());
    }

    private static (float Sound, float Music) MixerVolumes()
    {
        Run(40);
        return (SoundWorld.VolumeOf(MixerGroup.Sound), SoundWorld.VolumeOf(MixerGroup.Music));
    }

    private static SoundManager Make()
    {
        // No two snapshots share a pair of volumes, so a pair names its snapshot: (0.8, 0) can
        // only be IngameNoMusic.
        var template = SceneObject.Template("Sounds").Add<SoundManager>();
        (template.Gui, template.GuiNoSound, template.GuiNoMusic) = (Volumes(1, 0.5f), Volumes(0, 0.5f), Volumes(1, 0));
        (template.Ingame, template.IngameNoSound, template.IngameNoMusic) = (Volumes(0.8f, 1), Volumes(0, 1), Volumes(0.8f, 0));
        (template.Pause, template.PauseNoSound, template.PauseNoMusic) = (Volumes(0.1f, 0.1f), Volumes(0, 0.1f), Volumes(0.1f, 0));
        template.MuteAll = Volumes(0, 0);
        return Objects.Instantiate(template);
    }

    private static MixerSnapshot Volumes(float sound, float music) => new() { SoundVolume = sound, MusicVolume = music };
}
