/*
 * Keeps prototypes in a dictionary by id and hands out clones of them; an unknown id or another
 * type gives null.
 */
namespace Talvo.Bosses;

/// <inheritdoc cref="SupportFactory"/>
public class SupportFactoryBase : SupportFactory
{
    private readonly Dictionary<uint, SupportController> _prototypes = [];

    public void AddPrototype(SupportController prototype) => _prototypes.Add(prototype.GetId(), prototype);

    public T? Create<T>(uint id)
        where T : class, SupportController => _prototypes.GetValueOrDefault(id) is T prototype ? (T)prototype.Clone() : null;
}
