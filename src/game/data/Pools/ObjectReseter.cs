namespace Talvo.Pools;

/// <summary>Makes a used object as good as new.</summary>
public interface ObjectReseter<T>
{
    void Reset(ref T instance);
}
