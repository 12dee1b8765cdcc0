namespace Talvo.Art.Sounds;

/// <summary>The wordless calls of an agent. They need no translation.</summary>
public enum VoiceCall
{
    /// <summary>"Hm-hm!"</summary>
    Ready,

    /// <summary>"Hah!"</summary>
    Effort,

    /// <summary>"A-ha!"</summary>
    Discovery,

    /// <summary>"Woo-hoo!"</summary>
    Cheer,

    /// <summary>"Whee!"</summary>
    Thrill,

    /// <summary>"Oof!"</summary>
    Hurt,

    /// <summary>"Phew."</summary>
    Relief,
}
