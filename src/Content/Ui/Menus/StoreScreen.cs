/*
 * Builds the store screen: a row of tabs, the offer in view, and one page for each store except
 * the cash store. Build lays out the frame and makes a StoreViewBinder, which holds the tabs and,
 * by store name, the pages that Page returns. Page chooses between posters and a scrolling grid of
 * tiles by looking the store up in Posters. The binder goes onto the view last, when all its pages
 * are in place.
 */
using Content.Baking;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Ui;

/// <summary>All that can be bought, a page for each store. Cash is earned, so its store has none.</summary>
[Package("MainMenus")]
internal static class StoreScreen
{
    /// <summary>They sell few things at a time, which share the width of the page as posters.</summary>
    private static readonly Dictionary<string, Entry<StoreInventoryInstanceButtonPresenter>> Posters = new()
    {
        [PlayFabStoreConfig.StoreName_SpecialOffers] = StoreParts.StorePoster,
        [PlayFabStoreConfig.StoreName_SafeStore] = StoreParts.StorePoster,
        [PlayFabStoreConfig.StoreName_GoldStore] = StoreParts.StoreGoldPoster,
    };

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Store", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        var headers = hub.Body.Row(Space.Hair).Named("Tabs").Tall(56);
        var columns = hub.Body.Columns(0);
        var offer = columns.OfferInView();
        var pages = columns.AddRect("Pages").Grow();
        hub.Hints.BackHint().LeadingBack();
        var keys = hub.Hints.Row(Space.Tight).Named("Pages");
        // The keys stand among the hints at the foot, but the cycle sits on the row of tabs that
        // it steps through.
        headers.Add(
            new TabCycle
            {
                _previous = keys.Hint(default, Key.Q, GamepadButton.LeftShoulder).Button,
                _next = keys.Hint("STORE_PAGES", Key.E, GamepadButton.RightShoulder).Button,
            }
        );
        // No tabs are made here: _configs starts empty, and the collection gets StoreTab as
        // template and this row as parent.
        var binder = new StoreViewBinder
        {
            _tabViewButtons = headers.Add(new StoreTabViewButtons { _configs = [] }),
            _storeCollectionPresenter = headers.Add(
                new StoreCollectionPresenter
                {
                    _subPresenterTemplate = StoreParts.StoreTab.Value,
                    _subPresenterParent = headers.RectTransform,
                }
            ),
        };
        foreach (var store in PlayFabStoreConfig.PlayFabStoreList.Except([PlayFabStoreConfig.StoreName_CashStore]))
        {
            binder._storePresenters[store] = Page(pages, store);
        }

        // Must come after the loop, which puts the page of special offers into the dictionary;
        // reading the key earlier would throw.
        offer._allOffers = binder._storePresenters[PlayFabStoreConfig.StoreName_SpecialOffers].View;

        view.SceneObject.Add(binder);
    }

    /// <summary>
    /// Makes the page of one store, named after it, with its description on top, its goods below
    /// and a note for when there are none.
    /// </summary>
    private static StorePresenter Page(SceneObject pages, string store)
    {
        var view = pages.View(store).Covering();
        var column = view.Body!.SceneObject.Add(
            new ColumnLayout { Spacing = Space.Near, Widths = ChildSizing.Expanded }
        ).SceneObject;
        column.Label($"{store}_DESCRIPTION", TextStyle.Small);

        var poster = Posters.GetValueOrDefault(store);
        // A store in Posters gets plain columns, since few posters fill the width without
        // scrolling. Any other store gets a grid of 285 by 370 tiles.
        var shelf = poster is null ? column.ScrollGrid(285, 370).Items : column.Columns(Space.Near);
        // Starts hidden; the presenter receives it as _defaultText to show when the store is
        // empty.
        var empty = column.AddRect("Nothing").Covering().Inactive();
        empty.EmptyNote(Icons.Cart, "STORE_EMPTY");
        return view.SceneObject.Add(
            new StorePresenter
            {
                _view = view,
                _defaultText = empty,
                _storeInventoryInstanceCollectionPresenter = view.SceneObject.Add(
                    new StoreInventoryInstanceCollectionPresenter
                    {
                        _subPresenterTemplate = (poster ?? StoreParts.StoreTile).Value,
                        _subPresenterParent = shelf.RectTransform,
                    }
                ),
            }
        );
    }
}
