using Korvat.Utils;
using Stage;

namespace Talvo;

/// <summary>Base class of adapters for a platform's sign-in, which yields the credential for the authentication backend.</summary>
public abstract class BaseSocialAccountManager : Script
{
    private const float TimeoutSeconds = 60;

    public virtual bool CanLogInToAuthBackend => true;

    public abstract Task<bool> SignIn();

    public abstract void SignOut();

    public abstract Task<string> GetCredentials();

    /// <summary>Returns the result of the platform's sign-in, or false if it does not call back in time.</summary>
    /// <param name="loginFunc">Starts the sign-in and sets the completion from its callback.</param>
    protected static Task<bool> AttemptLogin(Action<Completion<bool>> loginFunc)
    {
        Completion<bool> source = new();
        loginFunc(source);
        TaskRunner.Run(CompleteTaskcompletionSource(source));
        return source.Task;
    }

    private static async Task CompleteTaskcompletionSource(Completion<bool> source)
    {
        await Wait.RealSeconds(TimeoutSeconds);
        source.TrySet(false);
    }
}
