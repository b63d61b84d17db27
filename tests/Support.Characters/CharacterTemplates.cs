using Content.Simulation;
using Content.Stats;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Support;

/// <summary>Characters that need no assets loaded, and a match for them to move in.</summary>
public static class CharacterTemplates
{
    /// <summary>The game's own body with a heister's stats, and whatever steers or equips it.</summary>
    public static CharacterStateMachine Character(string name, params Component[] extras)
    {
        var body = CharacterBody.Build(name);
        body.Add(new FixedStats { Character = CharacterSheets.All["Tavrin"].Value.CharacterStats });
        Array.ForEach(extras, extra => body.Add(extra));
        if (extras.OfType<FixedLoadout>().Any())
        {
            Combat.Arm(body);
        }

        return body.FinishEditing().Require<CharacterStateMachine>();
    }

    public static MatchMode RunningMatch()
    {
        var match = Networked.Template(
            "Match",
            new MatchMode { CurrentState = MatchMode.State.InProgress },
            new GlobalHeistAlertness()
        );
        match.SceneObject.FinishEditing();
        return match;
    }
}
