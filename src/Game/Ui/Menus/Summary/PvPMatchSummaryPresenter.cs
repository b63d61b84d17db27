/*
 * Writes the scores of two fixed teams into two labels, one for the local player's team and one
 * for the other. A team without an entry in the results shows a dash.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the scores of two crews that met.</summary>
public sealed class PvPMatchSummaryPresenter : ComponentPresenter<MatchSummaryModel>
{
    private static readonly NetworkTeamId[] Crews = [new(3), new(4)];

    [Serialized]
    internal Text _yourTeamScoreText = null!;

    [Serialized]
    internal Text _enemyTeamScoreText = null!;

    public override IEnumerable<IDisposable> BindInternal(MatchSummaryModel model)
    {
        foreach (var crew in Crews)
        {
            // Expects the local player to be in one of the two teams: for team 3, its score goes
            // to the first label and that of team 4 to the second.
            var label = crew == model.LocalPlayerTeam ? _yourTeamScoreText : _enemyTeamScoreText;
            label.Value = model.MatchResults.TeamScoreLookup.TryGetValue(crew, out var score)
                ? CashValueConverter.FormatAutoSuffixDecimal(score)
                : "-";
        }

        return [];
    }
}
