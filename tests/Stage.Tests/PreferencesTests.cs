/*
 * Checks that preferences survive a restart and that an unusable file is set aside instead of
 * blocking new values. Preferences is static, so calling Start again on the same temporary folder
 * plays the part of a new program run. Most tests follow one path: prepare the file, Start, set a
 * value, Save, Start again and read.
 */
namespace Stage.Tests;

public sealed class PreferencesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("stage-").FullName;

    /// <summary>
    /// Inside this class the name hides System.IO.File, which is why that type is written out in
    /// full.
    /// </summary>
    private string File => Path.Combine(_folder, "preferences.json");

    public void Dispose()
    {
        // Save may write to the folder, so it has to come before the deletion.
        Preferences.Save();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Values_outlive_the_program()
    {
        // Long and outside ASCII, so both the size and the encoding of the file are put to the
        // test.
        var large = new string('ä', 3_000_000);
        Preferences.Start(_folder);
        Preferences.SetString("large", large);
        Preferences.SetString("empty", "");
        Preferences.SetInt("number", -7);
        Preferences.SetInt("gone", 1);
        Preferences.Delete("gone");
        Preferences.Save();

        Preferences.Start(_folder);

        Assert.Equal(large, Preferences.GetString("large"));
        Assert.True(Preferences.Has("empty"));
        // The fallback differs from the stored value, which tells an empty string from a missing
        // one.
        Assert.Equal("", Preferences.GetString("empty", "absent"));
        Assert.Equal(-7, Preferences.GetInt("number"));
        Assert.False(Preferences.Has("gone"));
    }

    [Fact]
    public void A_value_of_the_other_kind_reads_as_absent()
    {
        Preferences.Start(_folder);
        Preferences.SetInt("number", 1);
        Preferences.SetString("text", "2");

        Assert.Equal("absent", Preferences.GetString("number", "absent"));
        Assert.Equal(5, Preferences.GetInt("text", 5));
    }

    /// <summary>
    /// The cases are an empty file, JSON that is cut off, a value of an unsupported kind and a root
    /// that is not an object.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"a":1,"b":""")]
    [InlineData("""{"a":[1]}""")]
    [InlineData("[]")]
    public void A_corrupt_file_is_backed_up_and_reported(string content)
    {
        System.IO.File.WriteAllText(File, content);
        var errors = new List<string>();
        void Collect(EngineLogEntry entry) => errors.Add(entry.Text);
        EngineLog.Written += Collect;

        Preferences.Start(_folder);
        // The event is static, so the handler is removed at once. It then collects errors from
        // Start alone and does not reach into other tests.
        EngineLog.Written -= Collect;
        Preferences.SetInt("new", 1);
        Preferences.Save();

        Assert.Contains(File, Assert.Single(errors));
        // The damaged content must still be there unchanged under the new name.
        Assert.Contains(content, Directory.GetFiles(_folder, "*damaged*").Select(System.IO.File.ReadAllText));
        Preferences.Start(_folder);
        Assert.Equal(1, Preferences.GetInt("new"));
    }

    [Fact]
    public void Values_saved_by_root_can_be_read_by_the_user()
    {
        if (OperatingSystem.IsWindows())
            return;
        Preferences.Start(_folder);
        Preferences.SetInt("new", 1);
        Preferences.Save();

        // A file created the plain way shows which mode the current umask gives, so no fixed mode
        // has to be assumed.
        System.IO.File.Create($"{File}.ordinary").Dispose();
        Assert.Equal(System.IO.File.GetUnixFileMode($"{File}.ordinary"), System.IO.File.GetUnixFileMode(File));
    }

    [Fact]
    public void A_file_that_the_user_may_not_read_is_renamed()
    {
        // Root may read every file.
        if (OperatingSystem.IsWindows() || Environment.IsPrivilegedProcess)
            return;
        System.IO.File.WriteAllText(File, "{}");
        // Without any permission bits reading fails, but renaming still works because it depends
        // on the rights to the folder.
        System.IO.File.SetUnixFileMode(File, UnixFileMode.None);

        Preferences.Start(_folder);
        Preferences.SetInt("new", 1);
        Preferences.Save();

        Assert.Single(Directory.GetFiles(_folder, "*damaged*"));
        Preferences.Start(_folder);
        Assert.Equal(1, Preferences.GetInt("new"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_folder_or_a_broken_link_in_its_place_is_renamed(bool isFolder)
    {
        // On Windows, creating links takes a privilege.
        if (isFolder || OperatingSystem.IsWindows())
            Directory.CreateDirectory(File);
        else
            System.IO.File.CreateSymbolicLink(File, "missing");

        Preferences.Start(_folder);
        Preferences.SetInt("new", 1);
        Preferences.Save();

        // Entries are listed rather than files, since GetFiles would leave out a renamed folder.
        Assert.Single(Directory.GetFileSystemEntries(_folder, "*damaged*"));
        Preferences.Start(_folder);
        Assert.Equal(1, Preferences.GetInt("new"));
    }
}
