namespace Stage;

/// <summary>Start-up checks, atomic writes and recovery for the folder that holds the player's data.</summary>
public static class DataFolder
{
    private const int RequiredFreeBytes = 2 * 1024 * 1024;
    private const int Attempts = 10;
    private const int AttemptIntervalMilliseconds = 50;
    private const UnixFileMode OwnerMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>
    /// Creates the folder, checks that it is writable and reserves it for this process until the result is disposed or the process ends.
    /// </summary>
    /// <exception cref="DataFolderException">The folder is in use, read-only or full.</exception>
    public static IDisposable Lock(string folder)
    {
        FileStream? lockFile = null;
        var lockPath = Path.Combine(folder, "lock");
        try
        {
            Directory.CreateDirectory(folder);
            KeepOthersOut(lockPath);
            lockFile = OpenLock(lockPath);
            using (var probe = File.Create(Path.Combine(folder, "write-test"), bufferSize: 0, FileOptions.DeleteOnClose))
                probe.Write(new byte[RequiredFreeBytes]);
            return lockFile;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            lockFile?.Dispose();
            throw IsSharingViolation(exception) ? DataFolderException.InUse(folder) : DataFolderException.NotWritable(folder, exception);
        }
    }

    /// <summary>Options for writing a file. If they create it, only the current user can open it.</summary>
    public static FileStreamOptions OwnerOnly(FileMode mode)
    {
        var options = new FileStreamOptions
        {
            Mode = mode,
            Access = FileAccess.Write,
            Share = FileShare.None,
        };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnerMode;
        return options;
    }

    /// <summary>Reads a file, and waits up to half a second while another program holds it.</summary>
    public static T Read<T>(string file, Func<string, T> read)
    {
        T content = default!;
        Retry(() => content = read(file));
        return content;
    }

    /// <summary>Returns whether the file exists and the user may not read it, for example because root has created it.</summary>
    public static bool IsDenied(string file)
    {
        if (!File.Exists(file))
            return false;
        try
        {
            Read(file, path => File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete)).Dispose();
            return false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return exception is UnauthorizedAccessException;
        }
    }

    /// <summary>Replaces a file atomically: a crash leaves the old or the new version intact.</summary>
    /// <param name="isPrivate">If true, only the current user can open the file.</param>
    public static void Write(string file, Action<Stream> write, bool isPrivate = true)
    {
        var temporary = $"{file}.tmp";
        // A killed process may have left one that only root can write.
        File.Delete(temporary);
        using (var stream = isPrivate ? new FileStream(temporary, OwnerOnly(FileMode.Create)) : File.Create(temporary))
        {
            write(stream);
            stream.Flush(flushToDisk: true);
        }
        Move(temporary, file);
    }

    /// <summary>Renames a complete file, which replaces any file that has the new name.</summary>
    public static void Move(string file, string newName) => Retry(() => File.Move(file, newName, overwrite: true));

    /// <summary>
    /// Renames a folder or a broken link that has the name of the file, or a file that the user may not read, so that the file can be created.
    /// </summary>
    public static void Unblock(string file)
    {
        if (Directory.Exists(file) || FindMissingTarget(file) != null || IsDenied(file))
            SetAside(file);
    }

    /// <summary>Returns the path that a broken link refers to, or null if the file is no broken link.</summary>
    public static string? FindMissingTarget(string file) =>
        File.Exists(file) && File.ResolveLinkTarget(file, returnFinalTarget: true) is { Exists: false } target ? target.FullName : null;

    /// <summary>Returns whether another program keeps the file from being written, which only Windows allows.</summary>
    /// <param name="resultIfFree">The result for a file that can be written, which another program may have released just now.</param>
    public static bool IsHeld(string file, bool resultIfFree)
    {
        if (!OperatingSystem.IsWindows())
            return false;
        try
        {
            File.OpenHandle(file, FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete).Dispose();
            return resultIfFree;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return IsSharingViolation(exception);
        }
    }

    /// <summary>Renames a damaged or unreadable file that the program can recreate, so that its content is never overwritten.</summary>
    /// <param name="replacement">A complete file that takes its name in the same step, so that a crash never leaves the name unused.</param>
    public static void SetAside(string file, string? replacement = null)
    {
        var backup = $"{file}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
        // Unlike File.Move, Directory.Move also moves folders.
        if (replacement == null)
            Retry(() => Directory.Move(file, backup));
        else
            Replace(file, replacement, backup);
        EngineLog.Warn(
            $"'{file}' is damaged or unreadable and will be recreated. The old file was renamed to '{Path.GetFileName(backup)}'."
        );
    }

    private static void Replace(string file, string replacement, string backup)
    {
        try
        {
            Retry(() => File.Replace(replacement, file, backup, ignoreMetadataErrors: true));
        }
        catch (Exception exception) when (!OperatingSystem.IsWindows() && exception is IOException or UnauthorizedAccessException)
        {
            // Outside Windows, File.Replace links or copies the file, which may be impossible if it is unreadable.
            Move(file, backup);
            Move(replacement, file);
        }
    }

    /// <summary>Repeats a file access that fails because another program, such as a virus scanner, has the file open on Windows.</summary>
    private static void Retry(Action access)
    {
        for (var attempt = 1; ; attempt++)
            try
            {
                access();
                return;
            }
            catch (Exception exception) when (attempt < Attempts && exception is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(AttemptIntervalMilliseconds);
            }
    }

    private static FileStream OpenLock(string lockPath)
    {
        try
        {
            return new(lockPath, OwnerOnly(FileMode.OpenOrCreate));
        }
        catch (UnauthorizedAccessException)
        {
            // Root has created it. In a folder of their own, users can replace it.
            File.Delete(lockPath);
            return new(lockPath, OwnerOnly(FileMode.OpenOrCreate));
        }
    }

    /// <summary>Earlier versions let every user read the lock file, and whoever can read it can lock it.</summary>
    private static void KeepOthersOut(string lockPath)
    {
        if (OperatingSystem.IsWindows() || !File.Exists(lockPath))
            return;
        try
        {
            File.SetUnixFileMode(lockPath, OwnerMode);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // FAT and some network drives have no file modes.
        }
    }

    /// <summary>
    /// Returns whether an access has failed because another program holds the file. The code is ERROR_SHARING_VIOLATION on Windows and
    /// EWOULDBLOCK elsewhere.
    /// </summary>
    public static bool IsSharingViolation(Exception exception) =>
        exception.HResult
        == (
            OperatingSystem.IsWindows() ? unchecked((int)0x80070020)
            : OperatingSystem.IsMacOS() ? 35
            : 11
        );
}
