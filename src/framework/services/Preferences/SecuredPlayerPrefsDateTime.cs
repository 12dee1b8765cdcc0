namespace Korvat.Security;

/// <summary>A stored moment, without its time zone; the earliest one when absent.</summary>
public sealed class SecuredPlayerPrefsDateTime(string key) : SecuredPlayerPrefsVariable<DateTime, DateTimeWrapper>(key)
{
    protected override DateTime GetMethod() => SecuredPlayerPrefs.GetDateTime(_key, DateTime.MinValue);

    protected override void SetMethod() => SecuredPlayerPrefs.SetDateTime(_key, Get);
}
