using Stage;

namespace Korvat.Tests;

internal sealed class Note : DataAsset
{
    public string Text = "";
}

internal sealed class Sign : Script
{
    public string Text = "";
}

internal static class SampleBundle
{
    /// <summary>
    /// Builds a bundle with a note "note" and a template "hut" with a sign. The hut's sub-assets are a note and a template, both named
    /// "roof", and a template without a sign.
    /// </summary>
    public static byte[] Create(string name, string text)
    {
        var hut = SceneObject.Template("hut");
        hut.Add<Sign>().Text = text;
        var roof = SceneObject.Template("roof");
        roof.Add<Sign>().Text = text + " above";
        var writer = new BundleWriter(name);
        writer.Add("note", new Note { Text = text });
        writer.Add("hut", hut, new Note { Name = "roof", Text = text + " on top" }, roof, SceneObject.Template("yard"));
        var file = Path.GetTempFileName();
        writer.Write(file, new Dictionary<StageObject, string>());
        var bytes = File.ReadAllBytes(file);
        File.Delete(file);
        return bytes;
    }
}
