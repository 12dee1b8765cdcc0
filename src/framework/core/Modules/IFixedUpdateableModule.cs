namespace Korvat.Core.Modular;

/// <summary>A module that can be updated every fixed step.</summary>
public interface IFixedUpdateableModule : IModule
{
    void OnFixedUpdate(float dt);
}
