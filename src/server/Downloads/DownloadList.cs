/*
 * Builds the table of downloads and the lists that announce them to the client. The constructor
 * registers the balance, then the languages, then the bundles; later balances come in through Add,
 * and Find answers requests from the same table. Language and bundle paths contain a version
 * hashed from the content, so changed content gets a new path.
 */
using System.Collections.Concurrent;
using Korvat.Assets;
using Korvat.Network;
using Microsoft.AspNetCore.Http;

namespace Talvo.Server.Downloads;

/// <summary>The downloadable files, by URL path. No other file on disk is reachable.</summary>
internal sealed class DownloadList
{
    /// <summary>
    /// Concurrent, so that Add can insert a new balance while Find is serving requests.
    /// </summary>
    private readonly ConcurrentDictionary<string, IResult> _downloads = [];

    public DownloadList(string packedFolder, JArray languages, ServedBalance balance)
    {
        Add(balance);
        foreach (var language in languages)
            AddLanguage(language.AsObject());
        // The folder is optional; without it Bundles stays empty. Sorting keeps the list's order
        // independent of the file system.
        if (Path.Combine(packedFolder, "downloads") is var folder && Directory.Exists(folder))
            foreach (var file in Directory.GetFiles(folder, "*.bundle").Order())
                AddBundle(file);
    }

    /// <summary>The language and bundle lists sent to the client at start-up.</summary>
    public JArray Languages { get; } = [];
    public JArray Bundles { get; } = [];

    /// <summary>Adds a balance file. Those of earlier weeks stay, because a client may still be downloading one.</summary>
    public void Add(ServedBalance balance) => _downloads[balance.FilePath] = TypedResults.Bytes(balance.Content, MimeTypes.OctetBinary);

    /// <summary>
    /// Looks the path up as an exact key and never combines it with a folder; null means that
    /// nothing is registered under it.
    /// </summary>
    public IResult? Find(string path) => _downloads.GetValueOrDefault(path);

    /// <summary>English is added a second time as the fallback for missing strings.</summary>
    private void AddLanguage(JObject language)
    {
        using var stream = new MemoryStream();
        language["texts"].Serialize(new BinaryWriter(stream));
        var table = stream.ToArray();
        // Both English entries share one byte array and version but differ in name, and so in
        // path. The fallback comes first and has an empty language code.
        if (language[LANGUAGE_CODE].AsString() == ServerDefinitions.LANGUAGE_CODE_ENGLISH)
            AddLanguage(ServerDefinitions.DEFAULT_TEXT, "", table);
        AddLanguage(language[NAME], language[LANGUAGE_CODE], table);
    }

    private void AddLanguage(string name, string code, byte[] table)
    {
        var version = ContentVersion.Of(table);
        var path = $"texts/{name}_{version}.loc";
        _downloads[path] = TypedResults.Bytes(table, MimeTypes.JsonSerialized);
        // Ids follow the order of insertion from 1: if English is the first language, the fallback
        // gets 1 and English 2.
        Languages.Add(
            new JObject
            {
                [ID] = Languages.Count + 1,
                [NAME] = name,
                [ENVIRONMENT_ID] = 1,
                [VERSION] = version,
                [FILE_NAME] = path,
                [IS_ENABLED] = true,
                [LANGUAGE_CODE] = code,
            }
        );
    }

    private void AddBundle(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        // The hash is taken once here, but the file is read from disk again for each download, so
        // it must not change while the server runs.
        var version = ContentVersion.Of(File.ReadAllBytes(file));
        var path = $"bundles/{name}_{version}";
        _downloads[path] = TypedResults.PhysicalFile(file, MimeTypes.OctetBinary);
        Bundles.Add(
            new JObject
            {
                [NAME] = name,
                [ASSETBUNDLE_FILE_PATH] = path,
                [VERSION] = version,
                [STATUS] = (int)AssetBundleStatus.ActiveForLive,
                [CLIENT_BUILD_NUMBER] = "",
            }
        );
    }
}
