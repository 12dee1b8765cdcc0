namespace Talvo;

/// <summary>The entry of a <see cref="Cache{T}"/>.</summary>
public class CacheObject<T>(T cacheObject, DateTime expirationDate)
{
    public T CachedObject { get; set; } = cacheObject;
    public DateTime ExpirationDate { get; set; } = expirationDate;
}
