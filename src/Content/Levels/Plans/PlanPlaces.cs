using Engine.Mathematics;
using Engine.Navigation;
using RadazUvodarIderezi.Scripts.Ai;

namespace Content.Levels;

/// <summary>The unseen part of a plan: where people start, stand and walk.</summary>
internal static class PlanPlaces
{
    public static void MarkPlaces(this LevelBuilder level, LevelPlan plan)
    {
        level.Place("PlayerStart", plan.Spawns[0].Points[0]);
        foreach (var group in plan.Spawns)
        foreach (var (i, point) in group.Points.Index())
        {
            level.Place($"Spawns/{group.Id}/{i}", point);
            level.Anchors.Add(point.Position);
        }

        foreach (var watcher in plan.Posts.Concat(plan.Civilians))
            level.Place($"Posts/{watcher.Id}", watcher.Pose);
        foreach (var patrol in plan.Patrols)
        foreach (var (name, stop) in patrol.Points)
            level.Place($"Patrols/{patrol.Name}/{name}", stop.Pose);

        // The ground behind a door is kept, whatever is hung in it.
        foreach (var opening in plan.Openings.Where(opening => opening.IsWalked))
        foreach (var side in (float[])[-1, 1])
            level.Anchors.Add(opening.Sill.Position + opening.Hole.Axis * side * (opening.Hole.Depth / 2 + 0.5f));

        // What only the crew can take is an interaction, and no way for agents.
        foreach (var link in plan.Links.Where(link => link.Who != "crew"))
        {
            Link(level, link.Id, link.From, link.To);
            if (link.LeadsBack)
                Link(level, $"{link.Id} back", link.To, link.From);
        }
    }

    private static void Link(LevelBuilder level, string name, Vector3 from, Vector3 to)
    {
        var start = level.Place($"Links/{name}", new Pose(from));
        var end = start.AddChild("End").Transform;
        end.Position = to;
        start.Add(new NavigationLink { End = end, Tag = (int)NodeLinkTags.AnimationLink });
    }
}
