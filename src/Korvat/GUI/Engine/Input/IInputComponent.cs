namespace Korvat.GUIEngine;

/// <summary>A tap target. Its object needs a <see cref="BoxCollider2D"/> on the "GUI" layer.</summary>
public interface IInputComponent
{
    /// <summary>Whether it takes presses and taps now; if not, they go to the targets behind it.</summary>
    bool UseOnTap();

    void OnTap(Camera camera);

    /// <summary>Called when a press starts on the target, and again when that press ends.</summary>
    void OnPush(Camera camera);
}
