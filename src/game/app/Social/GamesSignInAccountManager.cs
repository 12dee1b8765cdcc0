namespace Talvo;

/// <summary>The desktop has no games sign-in, so every attempt fails and there is no credential.</summary>
public class GamesSignInAccountManager : BaseSocialAccountManager
{
    public override bool CanLogInToAuthBackend => false;

    public override Task<bool> SignIn() => Task.FromResult(false);

    public override void SignOut() { }

    public override Task<string> GetCredentials() => Task.FromResult("");
}
