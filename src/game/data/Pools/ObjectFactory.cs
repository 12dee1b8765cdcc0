/*
 * Supplies ObjectPool with new objects when it is empty or pre-allocating.
 */
namespace Talvo.Pools;

public interface ObjectFactory<T>
{
    T Create();
}
