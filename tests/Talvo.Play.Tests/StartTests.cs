namespace Talvo.Play.Tests;

public class StartTests
{
    [LinuxFact]
    public void A_damaged_startup_profile_is_replaced()
    {
        using var play = new Play().RunScript("0 end");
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
        using var play = new Play().RunShell("""{ "$0" --help && ! "$0" --wrong && ! "$0" --data; }""");

        Assert.Equal(0, play.ExitCode);
        Assert.Contains("--data FOLDER", play.Output);
        Assert.Contains("'--wrong' is not an option.", play.ErrorOutput);
        Assert.Contains("'--data' needs a value.", play.ErrorOutput);
    }
}
