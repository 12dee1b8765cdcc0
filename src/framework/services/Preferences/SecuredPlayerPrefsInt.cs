namespace Korvat.Security;

/// <summary>A stored integer counter; 0 when absent.</summary>
public sealed class SecuredPlayerPrefsInt(string key) : SecuredPlayerPrefsVariable<int, TypeWrapper<int>>(key)
{
    public void Add(int value) => SetValue(Get + value);

    protected override int GetMethod() => SecuredPlayerPrefs.GetInt(_key, 0);

    protected override void SetMethod() => SecuredPlayerPrefs.SetInt(_key, Get);

    public static SecuredPlayerPrefsInt operator ++(SecuredPlayerPrefsInt variable)
    {
        variable.Add(1);
        return variable;
    }

    public static SecuredPlayerPrefsInt operator --(SecuredPlayerPrefsInt variable)
    {
        variable.Add(-1);
        return variable;
    }
}
