using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIDataLoader : GUIScreen
{
    public DataModel<DataLoaderTexts> Texts = new();

    public override bool NeedAnalytics => false;
}

public class DataLoaderTexts : DataRow
{
    /// <summary>The percentage as text.</summary>
    public DataField Progress = null!;

    /// <summary>The caption of the current step.</summary>
    public DataField Label = null!;
    public DataField Progressbar = null!;

    /// <summary>The file counter of the bundle download.</summary>
    public DataField FileProgress = null!;
}
