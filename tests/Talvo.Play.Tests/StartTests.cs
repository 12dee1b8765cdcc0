/*
 * Starts the real program under awkward conditions and judges it by its exit code and output. Runs
 * of one Play share a data folder, so a shell script can damage a file that an earlier run left
 * there, and the next run meets it.
 */
namespace Talvo.Play.Tests;

public class StartTests
{
    [LinuxFact]
    public void A_damaged_startup_profile_is_replaced()
    {
        using var play = new Play().RunScript("0 end");
        // The grep proves that sed did the damage; with an intact profile, the test would show
        // nothing.
        play.RunShell("""LC_ALL=C sed -i 's/Version=/Version</' "$1/startup.profile" && grep -q 'Version<' "$1/startup.profile" """);
        Assert.Equal(("", 0), (play.ErrorOutput, play.ExitCode));

        play.RunScript("0 end");
        Assert.Equal(("", 0), (play.ErrorOutput, play.ExitCode));
        play.RunShell("""grep -q 'Version=' "$1/startup.profile" """);
        Assert.Equal(0, play.ExitCode);
    }

    [LinuxFact]
    public void The_program_lists_its_options_and_names_the_one_that_is_wrong()
    {
        // Each "!" turns an expected failure into success, so exit code 0 means that --help worked
        // and both wrong calls failed.
        using var play = new Play().RunShell("""{ "$0" --help && ! "$0" --wrong && ! "$0" --data; }""");

        Assert.Equal(0, play.ExitCode);
        Assert.Contains("--data FOLDER", play.Output);
        Assert.Contains("'--wrong' is not an option.", play.ErrorOutput);
        Assert.Contains("'--data' needs a value.", play.ErrorOutput);
    }

    /// <summary>Opening a named pipe blocks until another program reads it. The unusable settings only shorten the game.</summary>
    [LinuxFact("libasound.so.2")]
    public void The_program_starts_and_ends_while_the_audio_device_does_not_respond()
    {
        // Escape is pressed twice a second until the program has ended. If it hangs, timeout stops
        // it after 60 seconds and returns 124, which "wait" passes on instead of the expected 1.
        using var play = new Play().RunShell(
            """
            mkfifo "$1/device"
            echo "pcm.!default { type file file '$1/device' slave.pcm { type null } }" > "$1/asound.conf"
            echo '{"connection": 0}' > "$1/config.json"
            export PULSE_SERVER=none ALSA_CONFIG_PATH="$1/asound.conf"
            timeout 60 "$0" --data "$1" &
            while sleep 0.5 && kill -0 $!; do xdotool key Escape; done 2> /dev/null
            wait $!
            """
        );

        Assert.Contains("The settings are unusable", play.ErrorOutput);
        Assert.DoesNotContain("No audio device", play.ErrorOutput);
        Assert.Equal(1, play.ExitCode);
    }
}
