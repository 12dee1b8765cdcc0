namespace Talvo.Desktop;

/// <summary>What the program was started with.</summary>
/// <param name="Data">The folder of the player's data.</param>
/// <param name="Scene">The packed scene that is shown first.</param>
/// <param name="Script">A file that plays in place of a person.</param>
/// <param name="Pictures">The folder for the pictures that the script asks for.</param>
internal sealed record ProgramOptions(string? Data, string Scene, string? Script, string Pictures)
{
    public const string GameScene = "Boot";
    public const string Usage = "Usage: Talvo.Desktop [--data FOLDER] [--scene NAME] [--script FILE [--pictures FOLDER]]";

    /// <exception cref="ArgumentException">An option is unknown or lacks its value.</exception>
    public static ProgramOptions Read(string[] args)
    {
        var options = new ProgramOptions(null, GameScene, null, ".");
        for (var at = 0; at < args.Length; at += 2)
        {
            var value = at + 1 < args.Length ? args[at + 1] : throw new ArgumentException($"'{args[at]}' lacks its value. {Usage}");
            options = args[at] switch
            {
                "--data" => options with { Data = value },
                "--scene" => options with { Scene = value },
                "--script" => options with { Script = value },
                "--pictures" => options with { Pictures = value },
                _ => throw new ArgumentException($"'{args[at]}' is no option. {Usage}"),
            };
        }
        return options;
    }
}
