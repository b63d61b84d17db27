/*
 * Builds the post screen with two tabs, one for gifts and one for news. Build calls Page once for
 * each, passing what differs: the key, the pip path, the envelope template, the binder and the
 * function that writes the letter. Page makes the list, the paper and the note for an empty list,
 * and connects them to the binder. Gift and Letter both start from Words, and Gift adds the
 * contents and the claim button.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The post: gifts that wait, and news.</summary>
[Package("MainMenus")]
internal static class NewsScreen
{
    /// <summary>
    /// Dark, because the letter is written on pale paper and not on the menus' dark panels.
    /// </summary>
    private static readonly Color Ink = Color.Hex(0x2A2520);

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("News", MenuBackgrounds.Blurred, Build);

    /// <summary>
    /// Templates for the lists, alike but for the icon. Page hands their value to the button
    /// collection, which makes its entries from it.
    /// </summary>
    public static Entry<INewsUpdateItemButtonPresenter> PostGift { get; } = new(() => Envelope(Icons.Gift));
    public static Entry<INewsUpdateItemButtonPresenter> PostNews { get; } = new(() => Envelope(Icons.Mail));

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        var middle = hub.Body.Row(0).Aligned(Anchor.Center).GrowTall();
        // Lets the desk take the full height, while the row keeps it centred at its own width.
        middle.Require<RowLayout>().Heights = ChildSizing.Expanded;

        // No wider than a letter needs, and the tabs with it.
        var desk = middle.Column(Space.Apart).Named("Desk").Wide(1792, small: 1312);
        var tabs = desk.TabBar();
        var pages = desk.AddRect("Pages").GrowTall();
        // The order of the two calls is the order of the tabs, so gifts come first.
        Page(
            tabs,
            pages,
            "POST_GIFTS",
            PlayFabAnnotationItemModel.PipPrefix,
            PostGift,
            new PlayFabInventoryAnnotationBinder(),
            Gift
        );
        Page(tabs, pages, "POST_NEWS", PlayFabNewsItemModel.PipPrefix, PostNews, new PlayFabNewsBinder(), Letter);
        // Added once both tabs exist.
        tabs.SceneObject.Add<NewsUpdateTabPresenter>();
        hub.Hints.BackHint().LeadingBack();
    }

    private static void Page(
        TabViewButtons tabs,
        SceneObject pages,
        LocalisationKey key,
        string path,
        Entry<INewsUpdateItemButtonPresenter> envelope,
        NewsUpdateBinder binder,
        Func<SceneObject, INewsUpdateItemDetailPresenter> write
    )
    {
        var page = tabs.Page(pages, key);
        // Takes the tab that the call above has just appended, so no other page may be added
        // between these two lines, or the pip would land on the wrong tab.
        var tab = tabs._configs[^1].TabButton.SceneObject;
        tab.Pips();
        tab.Add(new StaticNotificationPipBinder { _path = path });

        var columns = page.Columns();
        var list = columns.AddRect("List").Wide(380, small: 300).ScrollList(Space.Tight);
        list.Covering();
        var paper = columns.Column(Space.Near).Named("Letter").Padded(new Insets(64, 40)).Grow();
        paper.Add(new Image { Sprite = Plates.Rounded, Color = Color.Hex(0xEDE4D3) });
        // Covers the same page as the columns. The bool presenter below shows one or the other,
        // depending on whether there are items.
        var nothing = page.AddRect("Nothing").Covering();
        nothing.EmptyNote(Icons.Mail, "POST_EMPTY");
        binder._buttonCollectionPresenter = list.SceneObject.Add(
            new INewsUpdateItemButtonCollectionPresenter
            {
                _subPresenterTemplate = envelope.Value,
                _subPresenterParent = list.Content!,
            }
        );
        // This is Gift or Letter. Either fills the paper and returns the presenter for it, so Page
        // need not know which kind it shows.
        binder._detailPresenter = write(paper);
        binder._hasItems = page.Add(
            new BoolActivateSceneObjectPresenter { _trueParent = columns, _falseParent = nothing }
        );
        // Joins the page last, when its list, detail and empty state have all been set.
        page.Add(binder);
    }

    private static INewsUpdateItemDetailPresenter Letter(SceneObject paper)
    {
        var (title, body) = Words(paper);
        return paper.Add(new INewsUpdateItemDetailPresenter { _titleText = title, _bodyText = body });
    }

    /// <summary>
    /// Returns a presenter for annotations under the common detail type, so that Page can treat
    /// gifts like news.
    /// </summary>
    private static INewsUpdateItemDetailPresenter Gift(SceneObject paper)
    {
        var (title, body) = Words(paper);
        var contents = paper.Grants();
        // Holds both the button and the sign that the gift is claimed. The presenter below swaps
        // them, so a claimed gift no longer offers its button.
        var foot = paper.Row().Named("Claim").Tall(Space.ButtonHeight);
        var claim = foot.AsyncAction("CLAIM", Icons.Gift, isPrimary: true).Wide(320).Default();
        var claimed = foot.Row(Space.Tight).Named("Claimed");
        claimed.Icon(Icons.Check, 26, Ink);
        claimed.Label("PLAYFABNEWS_CONSUME_ALREADY_CLAIMED", TextStyle.Lead with { Color = Ink });
        return paper.Add(
            new PlayFabAnnotationItemDetailPresenter
            {
                _titleText = title,
                _bodyText = body,
                _asyncButton = claim,
                _isClaimed = foot.Add(
                    new BoolActivateSceneObjectPresenter { _trueParent = claimed, _falseParent = claim.SceneObject }
                ),
                _grantItemsRequestEntryCollectionPresenter = contents,
            }
        );
    }

    private static (LocaliseText Title, LocaliseText Body) Words(SceneObject paper)
    {
        // Made first so that the faint emblem lies behind the writing. Gift and Letter must
        // therefore call Words before they add anything else.
        paper.Icon(Icons.Emblem, 320, Ink.WithAlpha(0.07f)).Pinned(Anchor.BottomRight, 320, 320, -56, 48);
        var title = paper.Label(default, TextStyle.Title with { Size = 56, Color = Ink });
        // The body scrolls by itself, so that a long letter does not push the claim row off the
        // paper.
        var body = paper.ScrollList().Items.Label(default, TextStyle.Body with { Size = 30, Color = Ink });
        body.SceneObject.Add<OpenHyperlinks>();
        return (title, body);
    }

    private static INewsUpdateItemButtonPresenter Envelope(Sprite icon)
    {
        var card = Containers.Loose().Card("Post");
        var root = card.SceneObject.Padded(new Insets(20, 0)).Tall(88);
        var row = root.Row().Named("Face").GrowTall();
        row.Icon(icon, 30, UiColors.Muted);
        var words = row.Column(2).Named("Words").Grow();
        var title = words.Label(default, TextStyle.Lead.OnTile with { Size = 21 });
        var date = words.Label(default, TextStyle.Small);
        // Covers the whole card as an outline. The presenter gets no counterpart for the false
        // case, so an envelope that is not chosen just lacks it.
        var chosen = root.Plate("Chosen", Plates.Outline, UiColors.Accent).Covering().SceneObject;
        root.Add<SmartInjectionRoot>();
        // Detached from its loose container, since it is a template to be copied into the list and
        // not shown itself.
        return root.Add(
                new INewsUpdateItemButtonPresenter
                {
                    _buttonText = date,
                    _titleText = title,
                    _isSelectedPresenter = root.Add(new BoolActivateSceneObjectPresenter { _trueParent = chosen }),
                    _notificationPipPresenter = root.NewMark(),
                }
            )
            .Detached();
    }
}
