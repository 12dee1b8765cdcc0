namespace Talvo.Bosses;

/// <summary>Creates support controllers by cloning prototypes.</summary>
public interface SupportFactory
{
    /// <exception cref="ArgumentException">There already is a prototype with the same id.</exception>
    void AddPrototype(SupportController prototype);

    /// <summary>Returns null if the id has no prototype of that type.</summary>
    T? Create<T>(uint id)
        where T : class, SupportController;
}
