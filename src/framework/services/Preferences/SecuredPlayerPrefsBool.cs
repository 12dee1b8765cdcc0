/*
 * Keeps a bool preference as an encrypted integer.
 */
namespace Korvat.Security;

/// <summary>Stored as 1 or 0; false when absent.</summary>
public sealed class SecuredPlayerPrefsBool(string key) : SecuredPlayerPrefsVariable<bool, TypeWrapper<bool>>(key)
{
    /// <summary>
    /// Any stored number other than 1, such as 2, reads as false.
    /// </summary>
    protected override bool GetMethod() => SecuredPlayerPrefs.GetInt(_key, 0) == 1;

    protected override void SetMethod() => SecuredPlayerPrefs.SetInt(_key, Get ? 1 : 0);
}
