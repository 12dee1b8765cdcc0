namespace Talvo;

/// <summary>Caches one value until an expiry date in server time.</summary>
public class Cache<T>(TimeService timeService)
    where T : class
{
    private CacheObject<T>? _cache;

    public T? GetCache()
    {
        if (_cache?.ExpirationDate <= timeService.GetServerTime())
            ClearCache();
        return _cache?.CachedObject;
    }

    public void SetCache(T cacheObject, DateTime expirationDate) => _cache = new(cacheObject, expirationDate);

    public void ClearCache() => _cache = null;
}
