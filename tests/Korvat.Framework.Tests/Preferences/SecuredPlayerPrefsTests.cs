/*
 * Checks that SecuredPlayerPrefs keeps values as encrypted text in Preferences, returns the
 * default for what it can't read, and doesn't destroy such entries. Tests write through one class
 * and look through the other to tell a stored value from a returned default. The variable classes
 * for bool, int and date sit on top and hold their value after reading it. The crypto service is
 * shared static state that a restart dispatch renews.
 */
using Korvat.Core;
using Korvat.Security;
using Stage;

namespace Korvat.Tests;

public sealed class SecuredPlayerPrefsTests : ServiceTest
{
    [Fact]
    public void Values_are_stored_encrypted_and_read_in_every_form_that_fits()
    {
        SecuredPlayerPrefs.SetInt("number", -5);
        SecuredPlayerPrefs.SetFloat("fraction", 0.1f);
        SecuredPlayerPrefs.SetDateTime("date", new(2030, 1, 2, 3, 4, 5, DateTimeKind.Local));

        // The number is stored as the text "-5", which is why it can be read as an int, a long or
        // a string.
        Assert.Equal(-5, SecuredPlayerPrefs.GetInt("number", 0));
        Assert.Equal(-5, SecuredPlayerPrefs.GetLong("number", 0));
        Assert.Equal("-5", SecuredPlayerPrefs.GetString("number", ""));
        Assert.Equal(0.1f, SecuredPlayerPrefs.GetFloat("fraction", 0));
        Assert.Equal(new(2030, 1, 2, 3, 4, 5), SecuredPlayerPrefs.GetDateTime("date", default));
        // The kind is not stored, so a local time comes back as Unspecified. DateTime equality
        // ignores the kind, so the line above wouldn't notice.
        Assert.Equal(DateTimeKind.Unspecified, SecuredPlayerPrefs.GetDateTime("date", default).Kind);
        Assert.Equal("-5", SecuredPlayerPrefs.Crypto.DecryptStringAES(Preferences.GetString("number")));
    }

    [Theory]
    [InlineData("edited by hand")]
    [InlineData("")]
    public void An_unreadable_value_is_logged_and_kept(string stored)
    {
        // Writes past the encryption, so the stored text can't be decrypted.
        Preferences.SetString("number", stored);
        Preferences.SetString("other", "plain");

        Assert.Equal(7, SecuredPlayerPrefs.GetInt("number", 7));

        Assert.StartsWith("Warn: The preference 'number' cannot be read: ", Assert.Single(TakeLog()));
        // The default "deleted" tells a removed key apart from one that still holds an empty text.
        Assert.Equal(stored, Preferences.GetString("number", "deleted"));
        Assert.Equal("plain", Preferences.GetString("other"));
    }

    [Fact]
    public void A_value_of_another_type_yields_the_default_and_is_kept()
    {
        SecuredPlayerPrefs.SetString("text", "agent");

        Assert.Equal(DateTime.MaxValue, SecuredPlayerPrefs.GetDateTime("text", DateTime.MaxValue));
        Assert.Equal(1, SecuredPlayerPrefs.GetLong("text", 1));
        // Proves that the two failed conversions above left the entry alone.
        Assert.Equal("agent", SecuredPlayerPrefs.GetString("text", ""));
    }

    [Fact]
    public void Reading_before_the_key_is_there_loses_nothing()
    {
        SecuredPlayerPrefs.SetString("account", "agent 7");
        SecuredPlayerPrefs.Crypto.Init([], "");
        Assert.Equal("", SecuredPlayerPrefs.GetString("account", ""));

        // The text becomes readable again only with the same arguments that were in force when it
        // was written, so these must agree with the setup used before the test. The failed read in
        // between must not have removed or overwritten the entry.
        SecuredPlayerPrefs.Crypto.Init([1, 2, 3, 4, 5, 6, 7, 8], "secret");
        Assert.Equal("agent 7", SecuredPlayerPrefs.GetString("account", ""));
    }

    [Fact]
    public void An_empty_text_is_refused_and_the_old_one_stays()
    {
        SecuredPlayerPrefs.SetString("text", "old");

        Assert.Throws<ArgumentException>(() => SecuredPlayerPrefs.SetString("text", ""));

        Assert.Equal("old", SecuredPlayerPrefs.GetString("text", ""));
    }

    [Fact]
    public void Variables_read_once_and_write_each_change()
    {
        var isRated = new SecuredPlayerPrefsBool("rated");
        Assert.True(isRated == false);
        // Reading a missing variable gives false without creating the key.
        Assert.False(SecuredPlayerPrefs.HasKey("rated"));
        isRated.SetValue(true);
        Assert.Equal("1", SecuredPlayerPrefs.GetString("rated", ""));

        SecuredPlayerPrefs.SetInt("runs", 5);
        var runs = new SecuredPlayerPrefsInt("runs");
        runs++;
        Assert.Equal(6, SecuredPlayerPrefs.GetInt("runs", 0));
        // Changes the entry behind the variable's back. The variable still holds 6, so the
        // decrement writes 5 rather than 99.
        SecuredPlayerPrefs.SetInt("runs", 100);
        runs--;
        Assert.Equal(5, SecuredPlayerPrefs.GetInt("runs", 0));
        Assert.Equal(8, runs + 3);

        // A stored 2 reads as false, although it isn't zero.
        SecuredPlayerPrefs.SetInt("rated", 2);
        Assert.False(new SecuredPlayerPrefsBool("rated"));
    }

    [Fact]
    public void Variables_compare_by_their_values()
    {
        var moment = new DateTime(2030, 1, 2);
        var claimed = new SecuredPlayerPrefsDateTime("claimed");
        var offered = new SecuredPlayerPrefsDateTime("offered");
        SecuredPlayerPrefsBool? missing = null;

        // A date that was never stored reads as DateTime.MinValue.
        Assert.True(claimed == DateTime.MinValue);
        claimed.SetValue(moment);
        Assert.True(claimed != offered);
        offered.SetValue(moment);

        Assert.True(claimed == offered);
        Assert.True(claimed == moment);
        // Comparing a null variable must not throw, and null is not the same as false.
        Assert.False(missing == false);
        Assert.True(missing == null);
    }

    [Fact]
    public void A_restart_looks_up_the_crypto_service_again()
    {
        var restart = new Dispatch();
        SecuredPlayerPrefs.RegisterRestartDispatch(restart);
        var before = SecuredPlayerPrefs.Crypto;
        ServiceLocator.Flush();
        ServiceLocator.Bind(new CryptoService());
        // The service is looked up once and then held, so binding a new one has no effect until
        // the restart is raised.
        Assert.Same(before, SecuredPlayerPrefs.Crypto);

        restart.Raise();

        Assert.Same(ServiceLocator.Find<CryptoService>(), SecuredPlayerPrefs.Crypto);
    }
}
