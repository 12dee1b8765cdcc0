/*
 * Answers completion queries from the flags in the user's settings; Initialize must run first.
 */
using Korvat.Core;

namespace Talvo.Tutorials;

/// <summary>Tracks which tutorials the player has completed.</summary>
public class TutorialService : IService
{
    private UserService _userService = null!;

    public void Initialize() => _userService = ServiceLocator.Get<UserService>();

    public bool IsTutorialCompleted() => IsCompleted(TutorialType.FieldTraining2);

    /// <summary>
    /// Zero is excluded because HasFlag returns true for it whatever the flags are.
    /// </summary>
    public bool IsCompleted(TutorialType type) => type != 0 && ((TutorialType)_userService.Me.Settings.TutorialFlags).HasFlag(type);
}
