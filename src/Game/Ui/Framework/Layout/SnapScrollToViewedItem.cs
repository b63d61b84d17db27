/*
 * Brings the viewed item into sight once per appearance of the list. OnEnable raises a flag, and
 * the next LateUpdate looks up the viewed instance, finds its child through GetChildTransform and
 * scrolls there, then drops the flag.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Scrolls a list of items to the one that is being viewed, each time the list appears.</summary>
public sealed class SnapScrollToViewedItem : Component
{
    [AutoGet]
    internal ScrollView? _scrollRect;

    [Serialized]
    internal RectTransform _contentPanel = null!;

    [Inject]
    private GlobalModel? _globalModel;

    [Inject]
    private ILogger _logger = null!;

    private bool _hasAppeared;

    /// <summary>
    /// Matches by the id of the item's config, not by instance, so of two children with the same
    /// item the first is taken. Null when no child matches.
    /// </summary>
    public RectTransform? GetChildTransform(InventoryInstance instance) =>
        _contentPanel
            .SceneObject.Children.ToArray()
            .FirstOrDefault(child =>
                child.Get<InventoryInstancePresenter>()?.GetInventoryShortId() == instance.Config.Id
            )
            ?.RectTransform;

    protected override void OnEnable() => _hasAppeared = true;

    protected override void Start()
    {
        if (!_scrollRect.IsAlive())
        {
            _logger.LogError("SnapScrollToViewedItem on '{Name}' will not work until a scroll view is assigned.", Name);
        }
    }

    /// <summary>Late, since the list is usually bound in the frame in which it appears.</summary>
    protected override void LateUpdate()
    {
        // Any missing link, such as no viewed item or no matching child, just skips the scrolling.
        if (
            _hasAppeared
            && _scrollRect.IsAlive()
            && _globalModel?.LoadoutPresetsModel.ViewedInventoryInstance.Value is { } viewed
            && GetChildTransform(viewed) is { } item
        )
        {
            // Brings the layout up to date first, as the item's place may not be settled in the
            // frame in which the list was bound.
            Application.Ui.UpdateCanvases();
            _scrollRect.Reveal(item, isInstant: true);
        }

        // Cleared whether or not it scrolled, so there is one try per appearance and the player's
        // own scrolling is not overridden afterwards.
        _hasAppeared = false;
    }
}
