using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.Heist;

/// <summary>What one template brings into a match of events and keys, and of those that wait for them.</summary>
internal sealed class WiredTemplate
{
    public WiredTemplate(SceneObject template, SceneObject hero)
    {
        (Listeners, Keys, Locks) = (
            All<GenericGameEventListener>(),
            All<ObjectiveItem>(),
            All<ObjectiveItemConsumer>()
        );
        var owners = template.Root.GetAllInChildren<StaticTeamOwner>(includeInactive: true);
        foreach (var invoker in All<GenericGameEventInvoker>())
        {
            Add(invoker, hero, owners);
        }

        List<T> All<T>()
            where T : Component => template.GetAllInChildren<T>(includeInactive: true);
    }

    public List<GenericGameEventListener> Listeners { get; }
    public List<ObjectiveItem> Keys { get; }
    public List<ObjectiveItemConsumer> Locks { get; }
    public List<Publisher> Publishers { get; } = [];
    public List<string> Faults { get; } = [];

    private void Add(GenericGameEventInvoker invoker, SceneObject hero, List<StaticTeamOwner> owners)
    {
        var name = $"The publisher of {invoker.GenericGameEventVariant} on '{invoker.SceneObject}'";
        if (invoker.SceneObject.GetInParents<GameEventRoot>() is not { } root)
        {
            Faults.Add($"{name} has no {nameof(GameEventRoot)} on or above it.");
            return;
        }

        var teams = owners
            .Where(owner => owner._gameEventRoot == root && owner.NetworkTeam.IsValid)
            .Select(owner => owner.TeamId)
            .ToArray();
        if (teams is [] && root.SceneObject.Get<TeamMember>() is null)
        {
            Faults.Add($"{name} is in no team, so nobody hears it: its root needs a {nameof(StaticTeamOwner)}.");
            return;
        }

        try
        {
            Publishers.Add(
                new(
                    invoker.GenericGameEventVariant,
                    root.SceneObject == hero ? null : teams,
                    invoker._metaDataRoot?.GatherFuncs() ?? []
                )
            );
        }
        catch (ArgumentException twice)
        {
            Faults.Add($"{name} has two providers of one kind of metadata: {twice.Message}");
        }
    }
}
