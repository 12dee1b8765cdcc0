using Korvat.GUIEngine;

namespace Talvo.DevTools.Gallery;

/// <summary>The row of all the gallery's lists.</summary>
public sealed class GalleryEntryRow : DataRow
{
    public DataField Icon = null!;
    public DataField Title = null!;
    public DataField Text = null!;
    public DataField Amount = null!;
    public DataField Progress = null!;

    /// <summary>Visible while the entry is done, reached or locked.</summary>
    public DataField Mark = null!;
    public EventField OnGo = null!;
    public EventField OnClaim = null!;

    /// <summary>Replaces a list's rows.</summary>
    public static void Fill(DataModel<GalleryEntryRow> list, int count, Action<GalleryEntryRow, int> fill, Func<int, int>? typeOf = null)
    {
        list.Clear();
        for (var index = 0; index < count; index++)
            fill(list.Append(typeOf?.Invoke(index) ?? 0), index);
    }
}
