/*
 * Checks the exclusive lock on a data folder and the errors it gives, with a fresh temporary
 * folder for each test that is deleted afterwards.
 */
namespace Stage.Tests;

public sealed class DataFolderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("stage-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_folder_has_one_owner_at_a_time()
    {
        using (DataFolder.Lock(_folder))
            Assert.True(Assert.Throws<DataFolderException>(() => DataFolder.Lock(_folder)).IsInUse);

        // Succeeds only if leaving the using block has released the folder.
        DataFolder.Lock(_folder).Dispose();
    }

    [Fact]
    public void Another_user_cannot_hold_the_lock()
    {
        if (OperatingSystem.IsWindows())
            return;
        var file = Path.Combine(_folder, "lock");
        DataFolder.Lock(_folder).Dispose();
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));

        // The lock file outlives its lock, so a mode widened here must be narrowed again by the
        // next Lock.
        File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.OtherRead);
        DataFolder.Lock(_folder).Dispose();
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_named()
    {
        // A directory with this name blocks the file that Lock tries to write.
        Directory.CreateDirectory(Path.Combine(_folder, "write-test"));

        var exception = Assert.Throws<DataFolderException>(() => DataFolder.Lock(_folder));

        Assert.False(exception.IsInUse);
        Assert.Contains(_folder, exception.Message);
    }
}
