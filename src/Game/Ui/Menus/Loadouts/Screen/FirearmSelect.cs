/*
 * Keeps two groups of scene objects in opposite states and moves the viewed item along with them.
 * Opening the attachments puts the first matching fitting in view, and closing them returns to the
 * firearm viewed last. Every enabling of the component starts with the firearms, whatever was open
 * before.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Switches a firearm screen between the firearms and the fittings of the one in view.</summary>
public sealed class FirearmSelect : Component, IPostInject
{
    [Serialized]
    internal SceneObject[] _firearmMenu = [];

    [Serialized]
    internal SceneObject[] _attachmentMenu = [];

    [Serialized]
    internal SmartButton[] _attachmentButtons = [];

    [Serialized]
    internal SmartButton _backButton = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private AttachmentCatalogue _attachmentCatalogue = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsAssetCache = null!;

    public void PostInject()
    {
        foreach (var button in _attachmentButtons)
        {
            // These buttons pass no category, so they open the full list; a caller in code can ask
            // for a single one.
            button.OnClickAsObservable().Subscribe(_ => OpenAttachments()).AddTo(this);
        }

        _backButton.OnClickAsObservable().Subscribe(_ => CloseAttachments()).AddTo(this);
    }

    /// <summary>Whoever comes back to the screen finds the firearms.</summary>
    protected override void OnEnable() => SetContentState(areAttachments: false);

    internal void OpenAttachments(AttachmentCategory category = AttachmentCategory.All)
    {
        SetContentState(areAttachments: true);
        // Set before the fittings are fetched, because the same model is passed to that call.
        _globalModel.ShowAllAttachments = category == AttachmentCategory.All;
        var fittings = _attachmentCatalogue.FittingsOf(_globalModel, _firearmStatsAssetCache);
        // When no fitting matches, the attachment menu still opens but the viewed item stays as it
        // was.
        if (fittings.FirstOrDefault(fitting => fitting.IsOf(category)) is { } first)
        {
            // The forced notification makes subscribers react even if this fitting was already the
            // viewed one.
            _globalModel.LoadoutPresetsModel.ViewedInventoryInstance.SetValueAndForceNotify(first);
        }
    }

    private void CloseAttachments()
    {
        SetContentState(areAttachments: false);
        var presets = _globalModel.LoadoutPresetsModel;
        // Without this, the firearm menu would return with a fitting still in view.
        presets.ViewedInventoryInstance.Value = presets.LastViewedFirearmInventoryInstance.Value;
    }

    private void SetContentState(bool areAttachments)
    {
        Array.ForEach(_firearmMenu, part => part.IsActive = !areAttachments);
        Array.ForEach(_attachmentMenu, part => part.IsActive = areAttachments);
    }
}
