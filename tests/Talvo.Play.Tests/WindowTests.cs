/*
 * Works the program from outside, with X tools such as xdotool and xrandr, so that clicks, keys,
 * scaling and missing hardware reach it as on a real desktop. Two tests kill the program at the
 * end of their script and then print its log, in which they look for a successful request. The
 * third reads the error output and exit code of starts that must fail.
 */
namespace Talvo.Play.Tests;

public class WindowTests
{
    /// <summary>Each attempt ticks the box of the age gate and then confirms, which registers the player.</summary>
    [LinuxFact]
    public void On_a_scaled_display_the_mouse_hits_what_it_points_at()
    {
        // 144 dpi is 1.5 times the usual 96, so clicks land beside the box and button if the scale
        // is mishandled. The script cannot tell when the age gate is ready and tries up to 30
        // times, until the log names the request.
        using var play = new Play().RunShell(
            """
            echo 'Xft.dpi: 144' | xrdb -nocpp
            "$0" --data "$1" &
            window=$(xdotool search --sync --onlyvisible --name Talvo)
            xdotool windowsize $window 540 960
            click() { xdotool mousemove --window $window $1 $2 mousedown 1 sleep 0.1 mouseup 1 sleep 1; }
            for attempt in {1..30}; do
                click 109 466
                click 270 588
                grep -q /account/register "$1/log.txt" && break
            done
            kill $!
            wait
            cat "$1/log.txt"
            """
        );

        Assert.Contains("/account/register succeeded", play.Output);
    }

    /// <summary>The first run, which a script plays, begins with a gadget's tutorial and would earn nothing before its end.</summary>
    [LinuxFact]
    public void A_run_in_progress_is_submitted_when_the_player_logs_out()
    {
        // Leaves a data folder in which the first run is already over, for the program started
        // next.
        using var play = new Play().RunScript(
            """
            size 135 240
            0    autoplay on
            0    campaign
            0.1  until result ready
            0.1  end
            """
        );

        // Enter presses the buttons of the news, then PLAY and SKIP.
        play.RunShell(
            """
            rm "$1/log.txt"
            "$0" --data "$1" &
            until grep -qs EndCinematic "$1/log.txt"; do
                xdotool key Return
                sleep 1
            done
            kill $!
            wait
            cat "$1/log.txt"
            """
        );

        // The script deletes the old log first, so this line can only come from the second
        // session, which is killed soon after its run's opening cinematic.
        Assert.Contains("/endless_event/send_score succeeded", play.Output);
    }

    [LinuxFact]
    public void Without_a_display_a_monitor_or_OpenGL_the_program_says_what_it_needs_and_exits()
    {
        using var play = new Play().RunShell("""DISPLAY= "$0" --data "$1" """);
        Assert.Contains("It needs X11 or XWayland.", play.ErrorOutput);
        Assert.Equal(1, play.ExitCode);

        play.RunShell("""xrandr --output screen --off; "$0" --data "$1" """);
        Assert.Contains("There is no active monitor", play.ErrorOutput);
        Assert.Equal(1, play.ExitCode);

        // Mesa reports the version given in this variable, and 2.1 is below the required 3.3.
        play.RunShell("""MESA_GL_VERSION_OVERRIDE=2.1 "$0" --data "$1" """);
        Assert.Contains("The game needs OpenGL 3.3", play.ErrorOutput);
        Assert.Equal(1, play.ExitCode);
    }
}
