using Content.Baking;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Match;
using SafeState = RadazUvodarIderezi.Scripts.UI.MatchSafeRewardPresenter.State;

namespace Content.Ui;

/// <summary>What the menus show first after a match: the outcome and the pay at the left, the tables at the right.</summary>
[Package("MainMenus")]
internal static class MatchSummary
{
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("MatchSummary", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var presenter = view.SceneObject.Add<MatchSummaryPresenter>();
        var page = view.Body!.SceneObject.Column(Space.Apart).Covering(new Insets(Space.Margin, 56));
        presenter._matchConfigPresenter = Place(page.Row(12).Entering(1));
        presenter._matchOutcomePresenter = Outcome(page.Row().Tall(116).Entering(2));

        var columns = page.Columns();
        var left = columns.Column(Space.Apart).Wide(620).Entering(3);
        var (bill, score) = (left.Panel("Bill"), left.Panel("Score"));
        presenter._heistPayoutPresenter = Bill(bill);
        presenter._pvpMatchSummaryPresenter = Score(score);
        presenter._matchSafeRewardPresenter = Safe(left.Column());
        left.Spring();
        presenter._continueButton = left.PrimaryButton("CONTINUE", Icons.Forward)
            .Tall(80)
            .Default()
            .OnKey(Key.Escape, GamepadButton.East);

        var tables = columns.Panel("Tables").Grow().Entering(4);
        var heading = tables.Row(12);
        heading.Label("SUMMARY_SCORES", TextStyle.Subheading).Grow();
        heading.Icon(Icons.Clock, 26, UiColors.Muted);
        presenter._pveMatchSummaryPresenter = heading.Add(
            new PvEMatchSummaryPresenter { _durationText = heading.Words("", TextStyle.Number) }
        );
        presenter._matchScoreboardsPresenter = tables.Add(
            new MatchScoreboardsPresenter { _scoreboardsPresenter = tables.ScrollList().Items.Scoreboards() }
        );
        presenter._matchModeCategoryParents = new()
        {
            [MatchModeCategory.Heist] = [bill],
            [MatchModeCategory.TeamDeathMatch] = [score],
            [MatchModeCategory.CashGrab] = [score],
        };
    }

    private static MatchConfigPresenter Place(SceneObject row)
    {
        var caption = TextStyle.Caption with { Size = 22, Color = UiColors.Gold };
        row.Icon(Icons.Pin, 26, UiColors.Gold);
        var map = row.Label(default, caption);
        row.Divider();
        return row.Add(
            new MatchConfigPresenter
            {
                _mapName = map,
                _titleText = row.Label(default, caption with { Color = UiColors.Muted }),
            }
        );
    }

    private static MatchOutcomePresenter Outcome(SceneObject row)
    {
        return row.Add(
            new MatchOutcomePresenter
            {
                _stateParents = new()
                {
                    [MatchOutcome.Victory] = Word("MATCH_RESULT_VICTORY", UiColors.Text),
                    [MatchOutcome.Defeat] = Word("MATCH_RESULT_DEFEAT", UiColors.Danger),
                    [MatchOutcome.Tie] = Word("MATCH_RESULT_TIE", UiColors.Muted),
                },
            }
        );

        SceneObject Word(string key, Color color) => row.Label(key, TextStyle.Poster).Colored(color).SceneObject;
    }

    private static HeistPayoutPresenter Bill(SceneObject panel)
    {
        panel.Section("SUMMARY_PAY");
        var presenter = panel.Add(
            new HeistPayoutPresenter
            {
                _contractPayoutText = Item("SUMMARY_CONTRACT", "+"),
                _bonusPayoutText = Item("SUMMARY_BONUS_LOOT", "+"),
                _stealthBonusText = Item("SUMMARY_STEALTH_BONUS", "+"),
                _contractCostText = Item("SUMMARY_CONTRACT_COST", "−"),
                _cleaningCostText = Item("SUMMARY_CLEANING", "−"),
                _vornakTextPositiveProfitColor = UiColors.Good,
                _vornakTextNegativeProfitColor = UiColors.Danger,
            }
        );
        panel.Divider();
        var total = panel.Row(12);
        total.Icon(Icons.Cash, 44, UiColors.Good);
        total.Spring();
        presenter._vornakText = total.Label(default, TextStyle.Heading);
        return presenter;

        LocaliseText Item(string key, string sign)
        {
            var row = panel.Row(Space.Tight);
            row.Label(key, TextStyle.Small with { Size = 23 }).Grow();
            row.Words(sign, TextStyle.Number with { Color = UiColors.Faint });
            return row.Label(default, TextStyle.Number);
        }
    }

    private static PvPMatchSummaryPresenter Score(SceneObject panel)
    {
        var row = panel.Row(Space.Apart);
        var ours = Side("SUMMARY_YOUR_CREW", UiColors.Info);
        row.Divider().Tall(110);
        return panel.Add(
            new PvPMatchSummaryPresenter
            {
                _yourTeamScoreText = ours,
                _enemyTeamScoreText = Side("SUMMARY_RIVALS", UiColors.Danger),
            }
        );

        Text Side(string key, Color color)
        {
            var column = row.Column(0).Grow();
            column.Label(key, TextStyle.Caption).Aligned(Anchor.Center);
            return column.Words("", TextStyle.Poster).Colored(color).Aligned(Anchor.Center);
        }
    }

    private static MatchSafeRewardPresenter Safe(SceneObject column)
    {
        var states = new MatchSafeRewardStatePresenter
        {
            _stateParents = new()
            {
                [SafeState.NoSafeReward] = Note("SUMMARY_NO_SAFE", UiColors.Faint),
                [SafeState.PvESafeGranted] = Note("SUMMARY_SAFE_GRANTED", UiColors.Gold),
                [SafeState.PvESlotsFull] = Note("SUMMARY_SAFES_FULL", UiColors.Muted),
                [SafeState.PvPSafeGranted] = Note("SUMMARY_TROPHIES", UiColors.Gold),
                [SafeState.PvPSlotsFull] = Note("SUMMARY_TROPHIES_FULL", UiColors.Gold),
            },
        };
        return column.Add(new MatchSafeRewardPresenter { _matchSafeRewardStatePresenter = column.Add(states) });

        SceneObject Note(string key, Color color)
        {
            var panel = column.Panel(padding: Space.Apart);
            var row = panel.Row(Space.Apart);
            row.Icon(Icons.Safe, 64, color);
            row.Label(key, TextStyle.Body with { Color = UiColors.Text }).Grow();
            return panel;
        }
    }
}
