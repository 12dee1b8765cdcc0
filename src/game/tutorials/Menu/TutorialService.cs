using Korvat.Core;

namespace Talvo.Tutorials;

/// <summary>Knows which tutorials the player has finished.</summary>
public class TutorialService : IService
{
    private UserService _userService = null!;

    public void Initialize() => _userService = ServiceLocator.Find<UserService>()!;

    public bool IsCompleted(TutorialType type) => type != 0 && ((TutorialType)_userService.Me.Settings.TutorialFlags).HasFlag(type);
}
