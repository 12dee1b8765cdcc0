using System.Numerics;
using Korvat.Core;
using Stage;
using Talvo.Data;
using Talvo.Effects;
using Talvo.Player;

namespace Talvo.GUI;

/// <content>Loads the agents' models and places them in the row.</content>
public partial class CharacterRenderer
{
    private readonly Quaternion characterRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);

    /// <summary>The agents' entries, indexed by position in the row.</summary>
    private EntryData?[] _characters = [];

    /// <summary>Positions by skin id, in the order that the agents had at the first load.</summary>
    private Dictionary<uint, int>? _characterTable;

    private static GUIService Gui => ServiceLocator.Get<GUIService>();

    /// <summary>Places the agent in the row if it is missing, and plays its entrance effect. Completes when its model is loaded.</summary>
    /// <exception cref="InvalidOperationException">The agent is not listed or has no menu model.</exception>
    public async Task AddCharacterAsync(Item3DModel? model)
    {
        if (model?.CharacterSkin is not { } skin)
            return;

        if (_characterTable == null)
            InitCharacterTable();
        if (_renderTexture == null)
            InitRenderTexture();

        var entry = GetEntry(skin.ID);
        if (entry?.actor != null)
            PlayEntrance(entry);
        else
            await (entry?.Loading ?? AddEntry(skin));
    }

    /// <summary>False while the agent's model loads.</summary>
    public bool HasCharacter(uint characterSkinID) => GetEntry(characterSkinID)?.actor != null;

    public void RemoveCharacter(uint characterSkinID)
    {
        if (GetEntry(characterSkinID) is not { } entry)
            return;

        entry.Destroy();
        _characters[entry.Index] = null;
    }

    private void InitCharacterTable()
    {
        _characters = new EntryData?[Gui.SortedCharacterSkins.Count];
        _characterTable = [];
        foreach (var (index, skin) in Gui.SortedCharacterSkins.Index())
            _characterTable.TryAdd(skin.ID, index);
    }

    /// <summary>Returns -1 for an agent that is not listed.</summary>
    private int GetCharacterIndex(uint id) => _characterTable!.GetValueOrDefault(id, -1);

    private EntryData? GetEntry(uint id) => Array.Find(_characters, entry => entry?.characterSkinID == id);

    private Task AddEntry(CharacterSkin skin)
    {
        EntryData entry = new(skin, GetCharacterIndex(skin.ID));
        if (entry.Index < 0)
            throw new InvalidOperationException($"The agent {skin.ID} is not in the list of agents.");

        _characters[entry.Index] = entry;
        return entry.Loading = LoadCharacter(entry);
    }

    private async Task LoadCharacter(EntryData entry)
    {
        try
        {
            var template = await LoadCharacterPrefab(entry.characterSkinID);

            // The entry may have been removed during the load.
            if (_characters[entry.Index] != entry)
                return;
            CreateCharacter(entry, template);
            PlayEntrance(entry);
        }
        catch
        {
            RemoveCharacter(entry.characterSkinID);
            throw;
        }
    }

    private static async Task<SceneObject> LoadCharacterPrefab(uint id)
    {
        var agent = AssetDataBase.Instance.GetItemAssetData(id) as CharacterData;
        return await ServiceLocator.Get<AssetManager>().LoadAssetAsync<SceneObject>(agent?.UIPrefab)
            ?? throw new InvalidOperationException($"The agent {id} has no menu model.");
    }

    private void CreateCharacter(EntryData entry, SceneObject template)
    {
        var actor = entry.actor = Objects.Instantiate(template, characterParent);
        Gui.ChangeToLayer(actor.Transform, GUIService.LayerStore3D);
        actor.Transform.LocalPosition = step * entry.Index;
        actor.Transform.LocalScale = Vector3.One;
        actor.Transform.LocalRotation = characterRotation;
        entry.SetIdle();
        entry.fxEventManager = actor.Get<FxEventManager>();
    }

    private static void PlayEntrance(EntryData entry)
    {
        var isSelected = ServiceLocator.Get<UserService>().Me.Settings.SelectedCharacter.ID == entry.characterSkinID;
        entry.PlayAnimation(isSelected ? FxEventType.GUI_Selected : FxEventType.GUI_Awake);
    }

    /// <summary>One agent in the row.</summary>
    private sealed class EntryData(CharacterSkin skin, int index)
    {
        public readonly uint characterSkinID = skin.ID;

        /// <summary>Null while the model loads.</summary>
        public SceneObject? actor;
        public FxEventManager? fxEventManager;

        public int Index => index;
        public Task Loading { get; set; } = Task.CompletedTask;

        public void PlayAnimation(FxEventType type) => fxEventManager?.Play(type);

        /// <summary>Restarts the idle animation with a random gesture.</summary>
        public void SetIdle()
        {
            if (actor?.FindInChildren("GUI_character")?.Get<Animator>() is not { } animator)
                return;

            animator.SetFloat(Animator.Hash("RandomValue"), SharedRandom.Range(0f, 1f));
            animator.Play(Animator.Hash("MenuIdleStart"));
            animator.SetTrigger(Animator.Hash("Action"));
        }

        public void Destroy()
        {
            actor.DestroySafe();
            (actor, fxEventManager) = (null, null);
        }
    }
}
