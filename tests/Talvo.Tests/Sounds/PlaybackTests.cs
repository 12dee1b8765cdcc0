/*
 * Tests music crossfades, clip sequences of a single player, and effect groups that pick the next
 * clip for sounds following each other. Clips are named by their index, so the order of playback
 * can be read from the names. MakePlayer and MakeMusic build the players; the tests set timing
 * fields, advance frames with Run and check which clips sounded.
 */
using Korvat.Core;
using Talvo.Sounds;

namespace Talvo.Tests.Sounds;

public sealed class PlaybackTests : StageTest
{
    /// <summary>
    /// MakePlayer hands over this very list, so clips added to it later also reach players made
    /// from it.
    /// </summary>
    private readonly List<AudioClip> _clips =
    [
        .. Enumerable.Range(0, 3).Select(name => new AudioClip(100, 1, new short[10]) { Name = $"{name}" }),
    ];

    /// <summary>
    /// Bound before a test body runs, and flushed in Dispose because the locator is static and its
    /// bindings would outlive the test.
    /// </summary>
    public PlaybackTests() => ServiceLocator.Bind<FrameScheduler>(BindType.Immediate);

    public override void Dispose()
    {
        ServiceLocator.Flush();
        base.Dispose();
    }

    [Fact]
    public void Music_crossfades_and_the_last_request_wins()
    {
        var music = new SceneObject("Music").Add<MusicManager>();
        music.InMenuMusicPlayer = MakeMusic(_clips[0]);
        music.InGameMusicPlayer = MakeMusic(_clips[1]);

        music.PlayMusic(isGUI: true);
        Run(100);
        music.PlayMusic(isGUI: false);
        Run(10);
        // Ten frames into the change both players still sound, so the next request arrives in the
        // middle of a crossfade and must turn it round.
        Assert.Equal((true, true), Playing());
        music.PlayMusic(isGUI: true);
        Run(100);
        Assert.Equal((true, false), Playing());
        Assert.Equal(1, music.InMenuMusicPlayer.MainAudioSource.Volume);

        (bool Menu, bool Run) Playing() => (music.InMenuMusicPlayer.IsPlaying, music.InGameMusicPlayer.IsPlaying);
    }

    [Theory]
    [InlineData(false, 0, 3)]
    [InlineData(true, 0, 3)]
    [InlineData(true, 2, 2)]
    [InlineData(true, 7, 7)]
    public void A_sequence_plays_so_many_clips_and_none_twice_in_a_row(bool isRandom, int times, int count)
    {
        // With 0 as the number of plays, each of the three clips sounds once. A 2 stops early, and
        // a 7 goes beyond two full rounds, where a repeat between rounds could occur.
        var template = MakePlayer();
        (template._sequence, template._random, template._playTimes) = (true, isRandom, times);
        var source = Objects.Instantiate(template).SceneObject.Get<AudioSource>()!;

        List<AudioClip> played = [];
        for (var frame = 0; frame < 100; frame++)
        {
            Run();
            // A clip is counted in the frame where it is still at its first sample, which gives
            // one entry per start.
            if (source is { IsPlaying: true, SamplePosition: 0 })
                played.Add(source.Clip!);
        }

        Assert.Equal(count, played.Count);
        // Pairs each clip with its successor by zipping the list with itself shifted by one.
        Assert.All(played.Zip(played.Skip(1)), pair => Assert.NotSame(pair.First, pair.Second));
        if (times == 0)
            Assert.Equal(3, played.Distinct().Count());
    }

    [Fact]
    public void Sounds_of_a_group_climb_as_long_as_they_follow_each_other_closely()
    {
        var group = new SceneObject("Coins").Add<TimedSequenceEffectGroup>();
        (group._groupName, group._maxElapsedTime) = ("coins", 0.5f);
        Run(2);

        // With only three clips, the fourth sound stays on the last one instead of starting over.
        Assert.Equal(["0", "1", "2", "2"], Enumerable.Range(0, 4).Select(_ => Register()));
        Run(30);
        // The 30 frames and the 10 in Register together exceed the allowed 0.5 s, so the sequence
        // starts anew; 10 alone do not.
        Assert.Equal("0", Register());

        string Register()
        {
            var player = Objects.Instantiate(MakePlayer());
            Run(10);
            group.RegisterEffect(player);
            return player.CurrentPlaying!.Clip!.Name;
        }
    }

    [Fact]
    public void Sounds_of_a_group_that_follow_too_closely_are_skipped_and_leave_no_gap_in_the_sequence()
    {
        var group = new SceneObject("Coins").Add<TimedSequenceEffectGroup>();
        (group._minElapsedTime, group._maxElapsedTime) = (0.09f, 0.5f);
        List<string> played = [];
        Run(10);

        // Attempts come two frames apart, and only every third is far enough from the last sound
        // played: 0, 3, 6 and 9 of the twelve. Skipped attempts neither advance the sequence nor
        // restart the wait.
        for (var i = 0; i < 12; i++, Run(2))
        {
            var player = Objects.Instantiate(MakePlayer());
            group.RegisterEffect(player);
            // A skipped player still has a current source, so only IsPlaying tells whether it
            // sounded.
            if (player.CurrentPlaying!.IsPlaying)
                played.Add(player.CurrentPlaying.Clip!.Name);
        }

        Assert.Equal(["0", "1", "2", "2"], played);
    }

    [Fact]
    public void A_varied_sequence_climbs_and_then_wanders_each_time_along_another_path()
    {
        var group = new SceneObject("Coins").Add<VariedSequenceEffectGroup>();
        group._maxElapsedTime = 0.1f;
        // Brings the list to ten clips, "0" to "9", before the player is made. Single digits also
        // keep the joined paths below unambiguous.
        _clips.AddRange(Enumerable.Range(3, 7).Select(name => new AudioClip(100, 1, new short[10]) { Name = $"{name}" }));
        var player = Objects.Instantiate(MakePlayer());

        var paths = Enumerable.Range(0, 50).Select(_ => Collect()).ToArray();
        // The first three names must already be in order; after them a path stays among "3" to "9"
        // and never repeats a clip directly.
        Assert.All(paths, path => Assert.Equal(path.Take(3).Order(), path.Take(3)));
        Assert.All(paths, path => Assert.DoesNotContain(path.Skip(3), clip => clip is "0" or "1" or "2"));
        Assert.All(paths, path => Assert.DoesNotContain(path.Zip(path.Skip(1)), pair => pair.First == pair.Second));
        Assert.Distinct(paths.Select(path => string.Concat(path)));

        string[] Collect()
        {
            // The pause outlasts the 0.1 s limit, so each path starts afresh, while the 30
            // registrations that follow take no frame between them.
            Run(10);
            return
            [
                .. Enumerable
                    .Range(0, 30)
                    .Select(_ =>
                    {
                        group.RegisterEffect(player);
                        return player.CurrentPlaying!.Clip!.Name;
                    }),
            ];
        }
    }

    private MusicPlayer MakeMusic(AudioClip clip)
    {
        // Overlap is switched on so that two players can sound at once during a crossfade.
        var player = new SceneObject("Player").Add<MusicPlayer>();
        (player.Overlap, player.Clips, player.MainAudioSource) = (true, [clip], player.SceneObject.Add<AudioSource>());
        return player;
    }

    private SoundPlayer MakePlayer()
    {
        // Returns a template: tests instantiate it for each sound, and fields set before that
        // carry over to the instance.
        var player = SceneObject.Template("Player").Add<SoundPlayer>();
        player._audioSource = player.SceneObject.Add<AudioSource>();
        player._clips = _clips;
        return player;
    }
}
