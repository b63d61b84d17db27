using Legacy.Rooms;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Streaming;

/// <summary>
/// Has an asset in the quality that is set, and another when that changes. The object's name may say at which levels it
/// wants one at all.
/// </summary>
public abstract class AssetLoader<T> : AssetloaderBase
    where T : class
{
    private List<LOD> m_LODs = [];
    private Wish? _wish;

    public bool CanLoadResource(LOD inLOD) => m_LODs is [LOD.Always] || m_LODs.Contains(inLOD);

    protected abstract ObjectCategory GetQualityCategory();

    protected abstract void UnloadResource();

    /// <param name="inObject">Null if it could not be loaded.</param>
    protected abstract void OnLoadingFinished(T? inObject);

    protected virtual void LoadResource(LOD inLOD)
    {
        _wish = new Wish(this);
        AssetManager.GetAssetFromAssetBundle<T>(
            m_AssetType,
            m_AssetName,
            inLOD,
            AssetManagerData.Priority.Low,
            _wish.Answer
        );
    }

    protected override void Awake()
    {
        m_LODs = GetLODs(SceneObject.Name);
        LoadIfWanted(
            GetQualityCategory() == ObjectCategory.Effect ? LODManager.CurrentEffectLOD : LODManager.CurrentModelLOD
        );
        if (GetQualityCategory() == ObjectCategory.Effect)
        {
            LODManager.Instance?.OnEffectLODChanged += OnQualityChanged;
        }
        else
        {
            LODManager.Instance?.OnModelLODChanged += OnQualityChanged;
        }
    }

    protected override void OnDestroy()
    {
        LetGo();
        LODManager.Instance?.OnEffectLODChanged -= OnQualityChanged;
        LODManager.Instance?.OnModelLODChanged -= OnQualityChanged;
    }

    private void OnQualityChanged(LOD inLOD)
    {
        LetGo();
        LoadIfWanted(inLOD);
    }

    private void LetGo()
    {
        UnloadResource();
        if (_wish is { } last)
        {
            _wish = null;
            AssetManager.Instance?.LetGo(last);
        }
    }

    private void LoadIfWanted(LOD level)
    {
        if (CanLoadResource(level))
        {
            LoadResource(level);
        }
    }

    /// <summary>One request. Files arrive in any order, so an answer may come when another quality is wanted.</summary>
    private sealed class Wish(AssetLoader<T> loader)
    {
        public void Answer(T? asset)
        {
            if (loader._wish == this)
            {
                loader.OnLoadingFinished(asset);
            }
            else
            {
                AssetManager.Instance?.LetGo(this);
            }
        }
    }
}
