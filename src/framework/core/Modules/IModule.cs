namespace Korvat.Core.Modular;

/// <summary>A part of a composite object.</summary>
public interface IModule
{
    void Init();
    void Destroy();
}
