using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The animations that a character plays in a state instead of the usual ones.</summary>
public sealed partial class AnimOverridesConfig : NetworkBehaviour
{
    [Inject]
    private AssetLookup _assetLookup = null!;

    [Inject]
    private AssetCache<AnimationOverrideAsset> _assetCache = null!;

    private readonly Dictionary<CharacterState, AnimationOverrideAsset> _overrideAssets = [];

    /// <summary>Tells whoever animates the character that it moves in another way now.</summary>
    public event Action? OverridesChanged;

    /// <summary>
    /// The animations that replace the usual ones, by the number of the <see cref="CharacterState"/>.
    /// </summary>
    [Networked(nameof(FindAssets), Capacity = 17)]
    public partial NetworkDictionary<int, NetworkAssetId> OverrideAnimAssetIds { get; }

    /// <summary>An override that is taken out of the ids stays here.</summary>
    public IReadOnlyDictionary<CharacterState, AnimationOverrideAsset> OverrideAssetsLookup => _overrideAssets;

    public void SetAnimOverrideAssetId(CharacterState state, NetworkAssetId id)
    {
        var ids = OverrideAnimAssetIds;
        ids[(int)state] = id;
    }

    /// <summary>Leaves the state's animations as they are if there is no asset.</summary>
    internal void Override(CharacterState state, AnimationOverrideAsset? asset)
    {
        if (asset is not null)
        {
            SetAnimOverrideAssetId(state, _assetLookup.GetNetworkAssetId<AnimationOverrideAsset>(asset.ShortId));
        }
    }

    internal void TakeSpawnAnimation(SpawnPoint point) =>
        Override(CharacterState.Spawning, point.SpawnAnimationOverrideAssets);

    protected override void Spawned()
    {
        _overrideAssets.Clear();
        FindAssets();
    }

    private void FindAssets()
    {
        foreach (var (state, id) in OverrideAnimAssetIds)
        {
            if (
                !_assetLookup.TryGetAssetReference(id, out var reference)
                || !_assetCache.TryGetAsset(reference, out var asset)
            )
            {
                throw new InvalidOperationException("Could not find animation override asset in asset cache");
            }

            if (_overrideAssets.GetValueOrDefault((CharacterState)state) != asset)
            {
                _overrideAssets[(CharacterState)state] = asset;
                OverridesChanged?.Invoke();
            }
        }
    }
}
