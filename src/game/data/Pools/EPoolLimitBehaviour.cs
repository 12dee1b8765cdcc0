namespace Talvo.Pools;

/// <summary>What a pool does when a spawn would exceed its limit.</summary>
public enum EPoolLimitBehaviour
{
    ReturnNull = 0,

    /// <summary>Recycles the oldest active instance.</summary>
    UseFirstObject = 1,
    ThrowException = 2,
}
