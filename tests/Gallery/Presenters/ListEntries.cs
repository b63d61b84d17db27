/*
 * Shows several list presenters bound to sample hauls on one screen of three columns. The build
 * callback wires templates and parents into the presenters; once the screen stands, PresenterLists
 * finds each presenter by its type and binds data to it. ListIn makes the haul rows for the lists
 * in all three columns, so these differ only in presenter type and settings. After binding, the
 * entry scrolls the long list step by step, giving it a frame after each step.
 */
using Content.Ui;
using Engine.Async;
using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using Gallery.Kit;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Gallery.Presenters;

internal static class ListEntries
{
    /// <summary>
    /// Place serves as the key of the tabs. Four of the six kinds share "Vault", so the groups come
    /// out uneven.
    /// </summary>
    private static readonly (string Name, Sprite Icon, string Place)[] Kinds =
    [
        ("Gold bars", Icons.Gold, "Vault"),
        ("Used notes", Icons.Cash, "Counter"),
        ("Uncut stones", Icons.Gem, "Vault"),
        ("Bearer bonds", Icons.Document, "Study"),
        ("Tiara", Icons.Crown, "Vault"),
        ("Deposit box", Icons.Safe, "Vault"),
    ];

    /// <summary>Sorted with empty slots, tabbed, ten thousand in chunks, and bare sprites.</summary>
    [GalleryEntry(At = 1)]
    public static async Task PresenterLists(Stage stage)
    {
        var root = stage.ShowScreen(screen =>
        {
            var columns = screen.Frame("Lists").Body.Columns().GrowTall();
            AddVan(columns.Panel().Grow());
            AddTabs(columns.Panel().Grow());
            AddLedger(columns.Panel().Grow());
        });

        // Three hauls stay below the minimum of five slots set in AddVan, which leaves two places
        // for the empty template.
        root.GetInChildren<Van>()!.Bind(Hauls(3).ToArray());
        root.GetInChildren<SpriteCollectionPresenter>()!
            .Bind<Sprite[]>([Icons.Drill, Icons.KeyCard, Icons.Bag, Icons.Mask]);
        // Twelve hauls go through Kinds twice, so the groups hold eight for Vault and two each for
        // Counter and Study.
        root.GetInChildren<Places>()!.Bind(Hauls(12).ReactiveGroupBy(haul => new ReactiveProperty<string>(haul.Place)));
        root.GetInChildren<Ledger>()!.Bind(Hauls(10_000));
        for (var frame = 0; frame < 100; frame++)
        {
            // A hundred steps of 200 scroll 20,000 in total. Ten thousand rows of 64 are at least
            // 640,000 tall, so this ends within the first few hundred rows.
            root.GetInChildren<ScrollView>()!.Offset += new Vector2(0, 200);
            await Frame.Next();
        }
    }

    /// <summary>
    /// The index wraps round Kinds while the number keeps rising from 1: index 7 gives haul 8 with
    /// the name, icon and place of "Used notes".
    /// </summary>
    private static ReactiveCollection<Haul> Hauls(int count) =>
        new(
            Enumerable
                .Range(0, count)
                .Select(i => new Haul(
                    i + 1,
                    Kinds[i % Kinds.Length].Name,
                    Kinds[i % Kinds.Length].Icon,
                    Kinds[i % Kinds.Length].Place
                ))
        );

    private static void AddVan(SceneObject panel)
    {
        panel.Section("Empty slots");
        // Height and padding repeat those of the row in ListIn, so that filled and empty slots
        // line up; change both together.
        var slot = Containers.Loose().Row().Tall(64).Padded(new Insets(Space.Near, 0));
        slot.Plate("Outline", Plates.Outline, UiColors.Line).Covering();
        slot.Icon(Icons.Plus, color: UiColors.Faint);
        slot.Words("Room for a bag", TextStyle.Small);
        var van = ListIn<Van>(panel);
        (van._emptySlotTemplate, van._minVisibleSlots) = (slot.Transform.AsTemplate(), 5);

        panel.Gap(Space.Near);
        panel.Section("Sprites");
        var icon = Containers.Loose().Icon(null, 48, UiColors.Accent).SceneObject.Add<SpritePresenter>();
        var row = panel.Row();
        row.Add(
            new SpriteCollectionPresenter
            {
                _subPresenterTemplate = icon.AsTemplate(),
                _subPresenterParent = row.Transform,
            }
        );
    }

    private static void AddTabs(SceneObject panel)
    {
        panel.Section("Groups");
        var headers = panel.Row(Space.Hair);
        var tab = Containers.Loose().Tab(default).SceneObject.Add<PlaceTab>();
        // The initialiser calls ListIn after the header row was made, so the rows land below the
        // tabs.
        headers.Add(
            new Places
            {
                _subPresenterTemplate = tab.AsTemplate(),
                _subPresenterParent = headers.Transform,
                _collectionPresenter = ListIn<HaulList>(panel),
            }
        );
    }

    private static void AddLedger(SceneObject panel)
    {
        panel.Section("10,000 in chunks");
        var scroll = panel.ScrollList();
        // Half of Space.Tight at either end of a chunk adds up, between two chunks, to the gap
        // that ListIn leaves between rows, so the seams don't show.
        var chunk = ListIn<HaulList>(Containers.Loose()).Padded(new Insets(0, Space.Tight / 2));
        // With eight rows to a chunk, the 10,000 hauls need 1,250 chunks.
        panel.Add(
            new Ledger
            {
                _viewportRect = scroll.Viewport,
                _contentRect = scroll.Content!,
                _subCollectionPresenterTemplate = chunk.AsTemplate(),
                _chunkSize = 8,
            }
        );
    }

    private static T ListIn<T>(SceneObject parent)
        where T : CollectionPresenter<Haul, HaulRow>, new()
    {
        var row = Containers.Loose().Row().Tall(64).Padded(new Insets(Space.Near, 0));
        row.Plate("Plate", Plates.Field).Covering();
        var presenter = row.Add(
            new HaulRow
            {
                _icon = row.Icon(null, color: UiColors.Gold),
                _name = row.Words("", TextStyle.Lead).Grow(),
                _number = row.Label(default, TextStyle.Small),
            }
        );
        var column = parent.Column(Space.Tight);
        // The presenter sits on the same column that receives its rows, so a caller can turn both
        // into a template at once, as AddLedger does.
        return column.Add(
            new T { _subPresenterTemplate = presenter.AsTemplate(), _subPresenterParent = column.Transform }
        );
    }

    private sealed record Haul(int Number, string Name, Sprite Icon, string Place);

    private sealed class HaulRow : ComponentPresenter<Haul>
    {
        [Serialized]
        internal Image _icon = null!;

        [Serialized]
        internal Text _name = null!;

        [Serialized]
        internal LocaliseText _number = null!;

        /// <summary>
        /// The values are copied once and nothing is subscribed to, so there is nothing to dispose
        /// of.
        /// </summary>
        public override IEnumerable<IDisposable> BindInternal(Haul model)
        {
            (_icon.Sprite, _name.Value) = (model.Icon, model.Name);
            _number.SetLocaliser("No. {0:N0}".LocaliseFormat(model.Number));
            return [];
        }
    }

    private sealed class PlaceTab : ComponentPresenter<ReactiveCollectionGroup<string, Haul>>
    {
        public override IEnumerable<IDisposable> BindInternal(ReactiveCollectionGroup<string, Haul> model)
        {
            // Require looks on the presenter's own object, which is why AddTabs adds PlaceTab to
            // the tab itself.
            SceneObject.Require<SmartButton>().SetText(model.Key);
            return [];
        }
    }

    private sealed class HaulList : CollectionPresenter<Haul, HaulRow>;

    private sealed class Van : EmptySlotsCollectionPresenter<Haul, HaulRow>;

    private sealed class Places : TabbedGroupCollectionPresenter<string, Haul, PlaceTab, HaulRow>;

    private sealed class Ledger : ChunkedCollectionPresenter<Haul, HaulList, HaulRow>;
}
