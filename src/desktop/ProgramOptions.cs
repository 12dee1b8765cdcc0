namespace Talvo.Desktop;

/// <summary>Command-line options.</summary>
/// <param name="Data">The player's data folder.</param>
/// <param name="Scene">The packed scene to load first.</param>
/// <param name="Script">A play script that replaces the player's input.</param>
/// <param name="Screenshots">The output folder for the script's screenshots.</param>
internal sealed record ProgramOptions(string? Data, string Scene, string? Script, string Screenshots)
{
    public const string GameScene = "Boot";
    public const string Usage = "Usage: Talvo.Desktop [--data FOLDER] [--scene NAME] [--script FILE [--screenshots FOLDER]]";

    /// <exception cref="ArgumentException">An option is unknown or has no value.</exception>
    public static ProgramOptions Parse(string[] args)
    {
        var options = new ProgramOptions(null, GameScene, null, ".");
        for (var at = 0; at < args.Length; at += 2)
        {
            var value = at + 1 < args.Length ? args[at + 1] : throw new ArgumentException($"'{args[at]}' needs a value. {Usage}");
            options = args[at] switch
            {
                "--data" => options with { Data = value },
                "--scene" => options with { Scene = value },
                "--script" => options with { Script = value },
                "--screenshots" => options with { Screenshots = value },
                _ => throw new ArgumentException($"'{args[at]}' is not an option. {Usage}"),
            };
        }
        return options;
    }
}
