namespace Stage;

/// <summary>
/// A problem with the data folder that only the player can solve. The message names the file and says what to do; the inner exception is
/// the technical cause.
/// </summary>
public sealed class DataFolderException : Exception
{
    private const string RestoreAdvice =
        "Copy the file back from a backup and start the game again.\n\nTo start a new game instead, rename the folder that holds it.";

    private DataFolderException(string title, string problem, string path, string advice, Exception? cause = null)
        : base($"{problem}\n\n{Path.GetFullPath(path)}\n\n{advice}", cause) => Title = title;

    public string Title { get; }

    /// <summary>True if another process owns the folder, so this one must not write to it.</summary>
    public bool IsInUse { get; private init; }

    /// <summary>True if another program has locked the file, which is usable again when that program releases it.</summary>
    public bool IsLocked { get; private init; }

    /// <summary>True if the file is damaged or missing.</summary>
    public bool IsDamaged { get; private init; }

    public static DataFolderException InUse(string folder) =>
        new("The game is already running", "Another copy of the game is using this folder:", folder, "Continue playing in its window.")
        {
            IsInUse = true,
        };

    public static DataFolderException Locked(string file, Exception cause) =>
        new(
            "Your saved game is in use",
            "Another program is using this file:",
            file,
            "The game goes on when the file is free.\n\nIf it never is, it may be on a network drive that cannot lock files. Then move its folder to "
                + "another drive, and start the game with --data and the new path of the folder.",
            cause
        )
        {
            IsLocked = true,
        };

    public static DataFolderException NotWritable(string path, Exception cause) =>
        new(
            "Your progress cannot be saved",
            "The game cannot write to:",
            path,
            "Free some disk space, make sure that this location is not read-only, and start the game again.",
            cause
        );

    public static DataFolderException Damaged(string file, Exception cause, string advice = RestoreAdvice) =>
        new("Your saved game is damaged", "This file cannot be read:", file, advice, cause) { IsDamaged = true };

    public static DataFolderException UnusableSettings(string file, Exception cause) =>
        new(
            "The settings are unusable",
            "The game cannot start with this file:",
            file,
            "Correct or delete the file, and start the game again.",
            cause
        );

    /// <param name="target">The path that the broken link refers to.</param>
    public static DataFolderException Unreachable(string target) =>
        new(
            "Your saved game cannot be reached",
            "The link in the game's folder leads to this file, which is missing:",
            target,
            "Connect the drive that holds it, and start the game again."
        );

    public static DataFolderException Missing(string file) =>
        new("Your saved game is missing", "This file is missing or empty:", file, RestoreAdvice) { IsDamaged = true };
}
