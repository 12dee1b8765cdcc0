namespace Talvo;

/// <summary>Caches one value until an expiry date in server time.</summary>
public class Cache<T>(TimeService timeService)
    where T : class
{
    private T? _value;
    private DateTime _expirationDate;

    public T? GetCache()
    {
        if (timeService.GetServerTime() >= _expirationDate)
            ClearCache();
        return _value;
    }

    public void SetCache(T cacheObject, DateTime expirationDate) => (_value, _expirationDate) = (cacheObject, expirationDate);

    public void ClearCache() => _value = null;
}
