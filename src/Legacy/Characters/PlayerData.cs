/*
 * Adds to a human's data what a player carries, and keeps track of the player controlled on this
 * device. Awake registers the instance that NetworkingUtilities reports as controlled, OnDestroy
 * withdraws it, and CurrentClient reads the entry from the current application, so it can be null.
 */
using Legacy.Items;
using Legacy.Online;
using Legacy.Scenes;

namespace Legacy.Characters;

/// <summary>What a player has with him.</summary>
public sealed class PlayerData : HumanData
{
    /// <summary>The player on this device.</summary>
    public static PlayerData? CurrentClient
    {
        get => Engine.Application.Current.Facility<Holder>().Client;
        set => Engine.Application.Current.Facility<Holder>().Client = value;
    }

    public MaskDefs.MaskID CurrentMask { get; set; } = (MaskDefs.MaskID)20;
    public LevelLoaderData.Levels CurrentLevel { get; set; }
    public HandsDefs.HandsType CurrentClothing { get; set; }
    public CharacterData CharacterData { get; set; } = new();
    public CharacterInventory CharacterInventory { get; set; } = new();

    /// <summary>For whoever loads them.</summary>
    public bool DataLoaded { get; set; }

    protected override void Awake()
    {
        if (NetworkingUtilities.IsController(this))
        {
            CurrentClient = this;
        }
    }

    protected override void OnDestroy()
    {
        // The end of another player, or of one that has since been replaced, must not clear the
        // entry.
        if (CurrentClient == this)
        {
            CurrentClient = null;
        }
    }

    private sealed class Holder
    {
        public PlayerData? Client;
    }
}
