using Engine.Async;
using Engine.Scenes;

namespace Legacy.Online.Titles;

/// <summary>Stands in scenes that were made when a synchronisation began by itself. Whoever needs the data starts it.</summary>
public sealed class PlayFabCharacterInfoSyncComponent : Component
{
    protected override void Awake() => StartRoutine(DoSync());

    private static IEnumerable<Wait> DoSync() => [];
}
