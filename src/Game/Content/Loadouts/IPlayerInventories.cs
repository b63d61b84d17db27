using System.Diagnostics.CodeAnalysis;
using Backend.ClientModels;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What the players of a match own, as found when they were let in. It is set in the match's locator.</summary>
public interface IPlayerInventories
{
    bool TryGetUserInventoryResult(EntityKey entityKey, [NotNullWhen(true)] out GetUserInventoryResult? inventory);
}
