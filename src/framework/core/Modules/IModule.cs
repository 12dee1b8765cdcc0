namespace Korvat.Core.Modular;

/// <summary>A part of a composite object; see <see cref="MultiModule"/>.</summary>
public interface IModule
{
    void Init();
    void Destroy();
}
