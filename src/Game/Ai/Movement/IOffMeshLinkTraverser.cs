using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Carries a character over one kind of link. Its paths take only the links for which it has one of these.</summary>
public interface IOffMeshLinkTraverser
{
    /// <summary>The tag of the links that it crosses.</summary>
    int LinkTag { get; }

    bool IsTraversing { get; }

    /// <summary>An animation carries the character, who has nothing to do meanwhile.</summary>
    bool NeedsNoInput => false;

    /// <summary>Somebody else is on the link, and the character may still turn away.</summary>
    bool IsWaiting => false;

    bool CanTraverse(NavigationLink link);

    void StartTraversal(NavigationLink link);

    /// <summary>Called in each frame while it is traversing.</summary>
    void UpdateTraversal(float deltaTime);

    void StopTraversal();

    /// <summary>Where the character has to walk meanwhile, if it has to.</summary>
    bool TryGetMovementDir(out Vector3 direction)
    {
        direction = default;
        return false;
    }

    /// <summary>Whether it has to jump now.</summary>
    bool TryGetJump(out bool jump) => jump = false;
}
