namespace Talvo.Desktop;

/// <summary>Command-line options.</summary>
/// <param name="Data">The player's data folder.</param>
/// <param name="Scene">The packed scene to load first.</param>
/// <param name="Script">A play script that replaces the player's input.</param>
/// <param name="Screenshots">The output folder for the script's screenshots.</param>
internal sealed record ProgramOptions(string? Data, string Scene, string? Script, string Screenshots)
{
    public const string GameScene = "Boot";
    public const string Usage = """
        Usage: Talvo.Desktop [OPTIONS]
          --data FOLDER         uses another data folder
          --scene NAME          opens a preview scene
          --script FILE         runs a play script
          --screenshots FOLDER  the output folder for the script's screenshots
        """;

    /// <exception cref="ArgumentException">An option is unknown or has no value.</exception>
    public static ProgramOptions Parse(string[] args)
    {
        var options = new ProgramOptions(null, GameScene, null, ".");
        for (var at = 0; at < args.Length; at += 2)
            options = args[at..] switch
            {
                ["--data", var value, ..] => options with { Data = value },
                ["--scene", var value, ..] => options with { Scene = value },
                ["--script", var value, ..] => options with { Script = value },
                ["--screenshots", var value, ..] => options with { Screenshots = value },
                ["--data" or "--scene" or "--script" or "--screenshots"] => throw new ArgumentException(
                    $"'{args[at]}' needs a value.\n{Usage}"
                ),
                _ => throw new ArgumentException($"'{args[at]}' is not an option.\n{Usage}"),
            };
        return options;
    }
}
