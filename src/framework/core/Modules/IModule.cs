namespace Korvat.Core.Modular;

/// <summary>A part of a composite object.</summary>
public interface IModule
{
    void Init();
    void Destroy();
}

/// <summary>A module that can take part in each frame.</summary>
public interface IUpdateableModule : IModule
{
    void OnUpdate(float deltatime);
}

/// <summary>A module that can take part in each fixed step.</summary>
public interface IFixedUpdateableModule : IModule
{
    void OnFixedUpdate(float dt);
}
