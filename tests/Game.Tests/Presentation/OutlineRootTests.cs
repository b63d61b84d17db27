/*
 * Checks which outline a character gets from a set of facts, first as a pure choice and then on a
 * spawned object. The second test runs a hosted session in which a small fact source stands beside
 * the outline root. Show changes the facts, steps the session so that the root takes them up, and
 * reads back the outline and the renderer's occlusion setting.
 */
using Content.Looks;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Presentation;
using static RadazUvodarIderezi.Scripts.Presentation.OutlineFacts;

namespace Game.Tests.Presentation;

public sealed class OutlineRootTests
{
    /// <summary>
    /// Each row joins facts that compete, so the expected type shows which wins: focus over found,
    /// found over objective. A safe goes by its own team fact, so IsOnLocalPlayerTeam does not make
    /// it a teammate's.
    /// </summary>
    [Theory]
    [InlineData(Focus | Found | Jammed, OutlineType.Focus)]
    [InlineData(Found | BonusLoot | LowVisibilityOnObstructed | ObjectiveEnabled, OutlineType.FoundBonusLoot)]
    [InlineData(Found | LowVisibilityOnObstructed, OutlineType.FoundLowVisiblityOnObstructed)]
    [InlineData(BonusLoot | ObjectiveEnabled | Jammed, OutlineType.Objective)]
    [InlineData(SafeActive | SafeOfLocalTeam, OutlineType.Teammate)]
    [InlineData(SafeActive | IsOnLocalPlayerTeam, OutlineType.SpottedEnemy)]
    [InlineData(Dead | IsOnLocalPlayerTeam | Spotted, OutlineType.None)]
    [InlineData(IsInvulnerable | Spotted, OutlineType.Invulnerable)]
    [InlineData(IsInvulnerable | Spotted | IsOnLocalPlayerTeam, OutlineType.Teammate)]
    [InlineData(Spotted | Civilian, OutlineType.SpottedCivilian)]
    [InlineData(Civilian, OutlineType.None)]
    public void The_most_pressing_fact_decides(OutlineFacts facts, OutlineType expected) =>
        OutlineRoot.GetOutlineType(facts).ShouldBe(expected);

    [Fact]
    public void The_outline_follows_the_facts_and_keeps_its_target_drawn_behind_walls_only_while_it_shows_there()
    {
        var template = Networked.Template("Guard", new OutlineRoot(), new Facts(), new MeshRenderer());
        using var session = TestSession.Start(0, default, template);
        session.Host.Do(() => session.Host.Runner.Spawn(template));
        var root = session.Host.Only<OutlineRoot>();
        var (facts, body) = (root.SceneObject.Require<Facts>(), root.SceneObject.Require<MeshRenderer>());
        var outline = root.SceneObject.Add(new Outline { Targets = [body] });
        root._outlineDescriptionAsset = OutlineLooks.Outlines.Value;
        root.AddOutline(outline);

        // The second value says whether the body may be skipped when hidden. It must be false
        // exactly while an outline shows through walls, as for Spotted, or the outline would
        // vanish with its body.
        Show(Focus).ShouldBe((true, true));
        Show(Spotted).ShouldBe((true, false));
        outline.FrontProperties.Color.R.ShouldBe(1);

        // Switching the object off and on must not leave the Spotted outline or the forced drawing
        // behind.
        session.Host.Do(() => root.SceneObject.IsActive = false);
        session.Host.Do(() => root.SceneObject.IsActive = true);
        Show(None).ShouldBe((false, true));

        // An override beats the facts, even for the dead, who get no outline of their own.
        root.OverrideOutlineType = OutlineType.EscapeVehicle;
        Show(Dead).ShouldBe((true, false));

        (bool IsShown, bool MayBeHidden) Show(OutlineFacts now)
        {
            facts.OutlineFacts = now;
            session.Step();
            return (outline.Enabled, body.AllowOcclusionWhenDynamic);
        }
    }

    private sealed class Facts : Engine.Scenes.Component, IOutlineSource
    {
        public OutlineFacts OutlineFacts { get; set; }
    }
}
