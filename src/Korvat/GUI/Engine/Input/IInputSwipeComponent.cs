namespace Korvat.GUIEngine;

/// <summary>A drag target. Its object needs a <see cref="BoxCollider2D"/> on the "GUI" layer.</summary>
public interface IInputSwipeComponent
{
    /// <summary>Whether it takes drags now.</summary>
    bool UseOnSwipe();

    /// <summary>Whether it keeps drags from the targets behind it.</summary>
    bool SwallowSwipe();

    /// <param name="multipleScrollables">True if other targets took the same press.</param>
    void OnSwipeStart(bool multipleScrollables);

    void OnSwipeEnd();
}
