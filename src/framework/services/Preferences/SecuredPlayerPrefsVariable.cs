namespace Korvat.Security;

/// <summary>
/// An encrypted preference that is read once, on construction, and written on every change. Later writes to the same key by other code are
/// not seen.
/// </summary>
public abstract class SecuredPlayerPrefsVariable<T, U>
    where T : struct
    where U : struct, ITypeWrapper<T>
{
    protected readonly string _key;
    private U _value;

    protected SecuredPlayerPrefsVariable(string key)
    {
        _key = key;
        _value = new() { Value = GetMethod() };
    }

    public T Get => _value.Value;

    public void SetValue(T value)
    {
        _value = new() { Value = value };
        SetMethod();
    }

    protected abstract T GetMethod();

    /// <summary>Stores the current value.</summary>
    protected abstract void SetMethod();

    public override bool Equals(object? other) =>
        other is SecuredPlayerPrefsVariable<T, U> variable ? variable.Get.Equals(Get) : Get.Equals(other);

    public override int GetHashCode() => Get.GetHashCode();

    public override string? ToString() => Get.ToString();

    public static implicit operator T(SecuredPlayerPrefsVariable<T, U> variable) => variable.Get;

    public static bool operator ==(SecuredPlayerPrefsVariable<T, U>? one, SecuredPlayerPrefsVariable<T, U>? other) => Equals(one, other);

    public static bool operator !=(SecuredPlayerPrefsVariable<T, U>? one, SecuredPlayerPrefsVariable<T, U>? other) => !Equals(one, other);

    public static bool operator ==(SecuredPlayerPrefsVariable<T, U>? variable, T value) => Equals(variable, value);

    public static bool operator !=(SecuredPlayerPrefsVariable<T, U>? variable, T value) => !Equals(variable, value);
}
