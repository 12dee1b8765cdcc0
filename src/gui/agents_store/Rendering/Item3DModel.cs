using Talvo.Player;

namespace Talvo.GUI;

/// <summary>An agent to show in 3D.</summary>
/// <param name="LaserStartDelay">In seconds.</param>
public sealed record Item3DModel(CharacterSkin? CharacterSkin, bool PlayLaserAnimation, float LaserStartDelay);
