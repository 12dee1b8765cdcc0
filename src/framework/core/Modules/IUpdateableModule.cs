namespace Korvat.Core.Modular;

/// <summary>A module that can take part in each frame.</summary>
public interface IUpdateableModule : IModule
{
    void OnUpdate(float deltatime);
}
