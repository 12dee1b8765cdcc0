/*
 * Lets callers use names for states and parameters by hashing each name and passing it to the
 * overload that takes an int.
 */
namespace Stage;

public sealed partial class Animator
{
    /// <summary>
    /// Hashing is case-sensitive, so a name in different case counts as another, usually unknown,
    /// parameter.
    /// </summary>
    public void SetTrigger(string parameter) => SetTrigger(Hash(parameter));

    public void ResetTrigger(string parameter) => ResetTrigger(Hash(parameter));

    public int GetInt(string parameter) => GetInt(Hash(parameter));

    public void SetInt(string parameter, int value) => SetInt(Hash(parameter), value);

    public bool GetBool(string parameter) => GetBool(Hash(parameter));

    public void SetBool(string parameter, bool value) => SetBool(Hash(parameter), value);

    public void SetFloat(string parameter, float value) => SetFloat(Hash(parameter), value);

    public void Play(string state, int layer = -1) => Play(Hash(state), layer);

    public void CrossFade(string state, float normalizedTime, int layer = -1) => CrossFade(Hash(state), normalizedTime, layer);
}
