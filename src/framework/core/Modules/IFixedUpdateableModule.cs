namespace Korvat.Core.Modular;

/// <summary>A module that can take part in each fixed step.</summary>
public interface IFixedUpdateableModule : IModule
{
    void OnFixedUpdate(float dt);
}
