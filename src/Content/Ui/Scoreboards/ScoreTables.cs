/*
 * Builds the templates from which a scoreboard is put together at run time. Scoreboards sets up
 * the outer presenter, which is given Board as its template; a board in turn takes Name for its
 * rows and Column for its columns. A column picks a score column by its header key, and that one
 * repeats a single cell template. Names and scores sit in separate layouts, so they line up only
 * because they share the same header and row heights. Every template passes through Pooled before
 * it is used.
 */
using Content.Baking;
using Content.Stats;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The teams' tables, as the score screen of a match and the summary after it show them.</summary>
[Package("Scoreboards")]
internal static class ScoreTables
{
    /// <summary>
    /// Shared by the header plate and the headings that stand on it, so the plate always ends where
    /// the first row begins.
    /// </summary>
    private const float HeaderHeight = 36;
    /// <summary>
    /// Used for names and for score cells alike. With no gaps between rows, the third row starts 36
    /// + 2 * 45 = 126 below the top of the board in both layouts; a different height in either
    /// would make the scores drift away from their names.
    /// </summary>
    private const float RowHeight = 45;
    private const float ColumnWidth = 150;

    /// <summary>Wider than any table, whose mask cuts the mark of the player's own row.</summary>
    private const float MarkWidth = 3000;

    /// <summary>
    /// Headers whose scores are plain counts and share the Counts template. The loot and ratio
    /// columns are registered separately in BuildColumn.
    /// </summary>
    private static readonly string[] CountedColumns =
    [
        "SCOREBOARD_HEADER_KILLS",
        "SCOREBOARD_HEADER_DEATHS",
        "SCOREBOARD_HEADER_DOWNS",
        "SCOREBOARD_HEADER_REVIVES",
        "SCOREBOARD_HEADER_CIVILIANS",
    ];

    public static Entry<ScoreboardPresenter> Board { get; } = new(() => Pooled(BuildBoard()));

    public static Entry<PlayerOrBotPresenter> Name { get; } = new(() => Pooled(BuildName()));

    public static Entry<PolymorphicScoreboardColumnPresenter> Column { get; } = new(() => Pooled(BuildColumn()));

    /// <summary>
    /// Count is declared further down, and static initialisers run in textual order, so it is still
    /// null at this point. The lambda reads it only when the template is built, which is why the
    /// null warning can be silenced. Takings and Ratios rely on the same delay.
    /// </summary>
    public static Entry<IntScoreboardColumnPresenter> Counts { get; } =
        new(() => Cells<int, IntScorePresenter, IntScoreboardColumnPresenter, IntScoreCollectionPresenter>(Count!));

    public static Entry<IntScorePresenter> Count { get; } = new(() => Cell<int, IntScorePresenter>("MENU_BALANCE"));

    public static Entry<IntScoreboardColumnPresenter> Takings { get; } =
        new(() => Cells<int, IntScorePresenter, IntScoreboardColumnPresenter, IntScoreCollectionPresenter>(Loot!));

    /// <summary>
    /// Typed as the plain integer presenter although it builds a LootScorePresenter, so the loot
    /// column can reuse the column and list types of the counts.
    /// </summary>
    public static Entry<IntScorePresenter> Loot { get; } =
        new(() => Cell<int, LootScorePresenter>("SCOREBOARD_LOOT", UiColors.Gold));

    public static Entry<FloatScoreboardColumnPresenter> Ratios { get; } =
        new(() =>
            Cells<float, FloatScorePresenter, FloatScoreboardColumnPresenter, FloatScoreCollectionPresenter>(Ratio!)
        );

    public static Entry<FloatScorePresenter> Ratio { get; } =
        new(() => Cell<float, FloatScorePresenter>("SCOREBOARD_RATIO"));

    /// <summary>A column with a table for each team. Bind it, or put a binder that leaves its children alone beside it.</summary>
    public static RankedScoreboardsPresenter Scoreboards(this SceneObject parent)
    {
        var root = parent.Column().Named("Scoreboards");
        root.Add<EvenTexts>();
        // The boards get a column of their own, which serves as the parent for the presenters made
        // from the template, while the ranked presenter sits on the root around it.
        var boards = root.Column(Space.Near);
        var tables = new ScoreboardCollectionPresenter
        {
            _subPresenterTemplate = Board.Value,
            _subPresenterParent = boards.Transform,
        };
        return root.Add(new RankedScoreboardsPresenter { _tablesPresenter = boards.Add(tables) });
    }

    private static ScoreboardPresenter BuildBoard()
    {
        var board = Containers.Loose().Row(0).Named("Scoreboard").Aligned(Anchor.TopLeft);
        board.Add(new Image { Sprite = Plates.Rounded, Color = Color.White.WithAlpha(0.045f) });
        // Clips the board's children to the rounded plate. The mark of a row is far wider than the
        // board and would otherwise run out over its surroundings.
        board.Add<Mask>();
        // Added before the names and columns so that it lies behind their headings. The negative
        // bottom inset stretches it 36 down from the top edge.
        var header = board
            .Plate("Header", Plates.Rounded)
            .Spanning(Anchor.TopLeft, Anchor.TopRight, new Insets(0, 0, 0, -HeaderHeight));
        var players = board.Column(0).Named("Players").Padded(new Insets(Space.Near, 0)).Grow();
        Heading(players.Label("SCOREBOARD_HEADER_NAME", TextStyle.Caption)).Aligned(Anchor.Left).Evenly();
        // Rows go into an inner column, so the collection presenter has a parent that does not
        // also hold the heading.
        var names = players.Column(0);
        var columns = board.Row(0).Named("Columns").Aligned(Anchor.TopLeft);
        return board.Add(
            new ScoreboardPresenter
            {
                _headerImage = header,
                _friendAndEnemyDescriptionAsset = HeistTables.Sides.Value,
                _playerOrBotCollectionPresenter = names.Add(
                    new PlayerOrBotCollectionPresenter
                    {
                        _subPresenterTemplate = Name.Value,
                        _subPresenterParent = names.Transform,
                    }
                ),
                _scoreboardColumnCollectionPresenter = columns.Add(
                    new PolymorphicScoreboardColumnCollectionPresenter
                    {
                        _subPresenterTemplate = Column.Value,
                        _subPresenterParent = columns.Transform,
                    }
                ),
            }
        );
    }

    private static PlayerOrBotPresenter BuildName()
    {
        var row = Containers.Loose().Row(12).Named("Name").Tall(RowHeight);
        // Comes first in the row to stay behind the texts. It reaches left over the padding of the
        // names column and right across all score columns, and leaves 2 free above and below, so
        // it is 45 - 4 = 41 high.
        var mark = row.Plate("Mark", Plates.Rounded, UiColors.Accent.WithAlpha(0.16f))
            .Covering(new Insets(-Space.Near, 2, -MarkWidth, 2));
        var place = row.Words("", TextStyle.Number with { Color = UiColors.Faint }).Wide(26).Aligned(Anchor.Center);
        // A row carries both a bot's name and a player's card, each under its own parent, so the
        // presenter can show the one that applies.
        var botName = row.Words("", TextStyle.Lead with { Color = UiColors.Muted }).Evenly();
        // Holds three alternatives for the profile: the card once it is loaded, a spinner
        // meanwhile and an offline icon on failure. The async presenter sits on this parent,
        // outside the parts it switches.
        var player = row.Row().Named("Player");
        var card = player.Row(12);
        card.Add(
            new PlayerProfilePresenter
            {
                _nameText = card.Words("").Evenly(),
                _levelText = card.Words("", TextStyle.Small).OnlyLarge(),
            }
        );
        return row.Add(
            new PlayerOrBotPresenter
            {
                _mark = mark,
                _place = place,
                _botName = botName,
                _botParent = botName.SceneObject,
                _playerParent = player,
                _asyncPlayerProfilePresenter = player.Add(
                    new AsyncPlayerProfilePresenter
                    {
                        _successParent = card,
                        _inProgressParent = player.Spinner(26),
                        _errorParent = player.Icon(Icons.Offline, 26, UiColors.Faint).SceneObject,
                        _resetAfterErrorDelay = -1,
                    }
                ),
            }
        );
    }

    private static PolymorphicScoreboardColumnPresenter BuildColumn()
    {
        var column = Containers.Loose().Column(0).Padded(new Insets(5, 0)).Wide(ColumnWidth, small: 104);
        var presenter = column.Add(
            new PolymorphicScoreboardColumnPresenter
            {
                _header = Heading(column.Label(default, TextStyle.Caption)).Aligned(Anchor.Center).Evenly(),
            }
        );
        // One template serves all counted columns. A column whose header key is missing from this
        // lookup has no template to show its scores with, so a new header has to be registered
        // here.
        foreach (var key in CountedColumns)
        {
            presenter._scoreColumnPresenterTemplateLookup[key] = Counts.Value;
        }

        presenter._scoreColumnPresenterTemplateLookup["SCOREBOARD_HEADER_SECURED"] = Takings.Value;
        presenter._scoreColumnPresenterTemplateLookup["SCOREBOARD_HEADER_RATIO"] = Ratios.Value;

        return presenter;
    }

    /// <summary>
    /// Puts the list and the column presenter on the same object, with the list repeating the cell
    /// template beneath it. Score and list types appear in no parameter, so callers have to spell
    /// out all four type arguments.
    /// </summary>
    private static TColumn Cells<TScore, TCell, TColumn, TList>(Entry<TCell> cell)
        where TCell : ScorePresenter<TScore>
        where TColumn : ScoreboardColumnPresenter<TScore, TCell>, new()
        where TList : CollectionPresenter<ScoreboardCell<TScore>, TCell>, new()
    {
        var cells = Containers.Loose().Column(0);
        var list = cells.Add(new TList { _subPresenterTemplate = cell.Value, _subPresenterParent = cells.Transform });
        return Pooled(cells.Add(new TColumn { _scoresPresenter = list }));
    }

    /// <summary>
    /// The format key goes to the presenter and the label itself starts without a text. Without a
    /// colour the cell uses the normal text colour.
    /// </summary>
    private static TCell Cell<TScore, TCell>(LocalisationKey format, Color? color = null)
        where TCell : ScorePresenter<TScore>, new()
    {
        var label = Containers
            .Loose()
            .Label(default, TextStyle.Number with { Size = 26, Color = color ?? UiColors.Text })
            .Aligned(Anchor.Center)
            .Tall(RowHeight);
        return Pooled(label.SceneObject.Add(new TCell { _localisationKey = format, _text = label }));
    }

    private static LocaliseText Heading(LocaliseText label) => label.Colored(UiColors.Text).Tall(HeaderHeight);

    /// <summary>
    /// Detaches the widget from its loose container and makes sure that it has an injection root,
    /// adding one only if there is none. It returns the same widget, so calls can be wrapped around
    /// a builder.
    /// </summary>
    private static T Pooled<T>(T widget)
        where T : Component
    {
        widget.Detached().SceneObject.Ensure<SmartInjectionRoot>();
        return widget;
    }
}
