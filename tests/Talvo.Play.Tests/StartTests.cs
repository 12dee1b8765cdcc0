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
}
