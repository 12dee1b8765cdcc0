namespace Korvat.Security;

/// <summary>A stored DateTime without its time zone; DateTime.MinValue when absent.</summary>
public sealed class SecuredPlayerPrefsDateTime(string key) : SecuredPlayerPrefsVariable<DateTime, DateTimeWrapper>(key)
{
    protected override DateTime GetMethod() => SecuredPlayerPrefs.GetDateTime(_key, DateTime.MinValue);

    protected override void SetMethod() => SecuredPlayerPrefs.SetDateTime(_key, Get);
}
