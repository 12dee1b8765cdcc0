namespace Korvat.GUIEngine.Components;

/// <summary>A row of dots, one for each entry of a <see cref="GUIScrollList"/>.</summary>
public interface IPageIndicator
{
    void Append();
    void Remove(int index);
}
