using Content.Animations;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Ai;

namespace Content.Levels;

/// <summary>Ways of a plan that are climbed, vaulted, dropped down or let down on a rope.</summary>
internal static class AnimatedLinks
{
    /// <summary>Metres within which somebody learns how the link is taken.</summary>
    private const float Reach = 4;
    private const float MetresInSecond = 3.8f;

    /// <summary>Ends at <paramref name="end"/>. Where that lies behind it, he goes backwards.</summary>
    public static void Add(SceneObject start, Transform end, PlanLink plan)
    {
        var way = end.LocalPosition;
        var crossing = Crossings.For(plan.Kind);
        crossing = way.Z < 0 ? crossing.Reversed : crossing;
        start.Layer = GameLayers.PlayerTrigger;
        start.Add(new SphereCollider { Radius = Reach, IsTrigger = true });
        start.Add(
            new AnimPlayerLink
            {
                End = end,
                Tag = (int)(
                    plan.Who switch
                    {
                        "police" => NodeLinkTags.AnimationLinkSwatOnly,
                        "crew" => NodeLinkTags.ByHand,
                        _ => NodeLinkTags.AnimationLink,
                    }
                ),
                _linkClip = crossing.Clip(plan.Seconds),

                // Who has to wait for another goes round, unless that is further than he would run meanwhile.
                _penaltyWhileInUse = (uint)(plan.Seconds * MetresInSecond * NavigationSearch.CostPerMetre),
                _animationCurveData = new()
                {
                    YData = crossing.Height(way.Y, plan.Seconds),
                    ZData = crossing.Advance(way.Z, plan.Seconds),
                },
            }
        );
    }
}
