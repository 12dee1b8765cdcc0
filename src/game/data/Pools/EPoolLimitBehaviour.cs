namespace Talvo.Pools;

/// <summary>What a pool does when it is asked for more than it may hand out.</summary>
public enum EPoolLimitBehaviour
{
    ReturnNull = 0,

    /// <summary>Takes back what has been out longest.</summary>
    UseFirstObject = 1,
    ThrowException = 2,
}
