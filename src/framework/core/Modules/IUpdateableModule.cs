namespace Korvat.Core.Modular;

/// <summary>A module that can be updated every frame.</summary>
public interface IUpdateableModule : IModule
{
    void OnUpdate(float deltatime);
}
