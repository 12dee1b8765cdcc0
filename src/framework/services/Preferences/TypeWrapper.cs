namespace Korvat.Security;

public struct TypeWrapper<T> : ITypeWrapper<T>
{
    public T Value { get; set; }
}
