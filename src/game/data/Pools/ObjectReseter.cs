namespace Talvo.Pools;

/// <summary>Resets a pooled object before reuse.</summary>
public interface ObjectReseter<T>
{
    void Reset(ref T instance);
}
