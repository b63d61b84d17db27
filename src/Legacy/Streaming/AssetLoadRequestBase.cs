using Engine.Async;
using static Legacy.Streaming.AssetManagerData;

namespace Legacy.Streaming;

public delegate void OnLoadingRequestFinished(string inFileName, bool inSuccess);

/// <summary>
/// One file that is loaded, for all who want it. Its bundle stays open until it has been loaded itself, and so has all
/// that depends on it.
/// </summary>
public abstract class AssetLoadRequestBase
{
    private readonly OnLoadingRequestFinished? m_OnLoadingRequestFinishedDelegate;
    private readonly List<AssetLoadRequestBase> m_Dependencies = [];
    private int m_DependencyCounter;

    protected AssetLoadRequestBase(
        EngineAssetType inLoadRequestType,
        AssetType inAssetType,
        string inAssetFileName,
        AssetManager inOwner,
        Priority inPriority,
        OnLoadingRequestFinished? inOnLoadingRequestFinished
    )
    {
        (m_LoadRequestType, AssetFileName, m_Owner) = (inLoadRequestType, inAssetFileName, inOwner);
        (Priority, m_OnLoadingRequestFinishedDelegate) = (inPriority, inOnLoadingRequestFinished);
        m_FullAssetPath = GetFullAssetPath(inLoadRequestType, inAssetType, inAssetFileName);
    }

    /// <summary>Whether it loaded an object.</summary>
    private event Action<bool>? OnLoadingDependencyFinished;

    public string AssetFileName { get; }
    public string FullAssetPath => m_FullAssetPath;
    public Priority Priority { get; internal set; }

    /// <summary>One for its own loading, and one for each that depends on it.</summary>
    public int RefCount { get; private set; } = 1;

    protected EngineAssetType m_LoadRequestType { get; }
    protected AssetManager m_Owner { get; }
    protected string m_FullAssetPath { get; }
    protected bool m_WantToStop { get; private set; }
    protected bool m_IsLoaded { get; set; }
    protected AssetBundle? m_AssetBundle { get; set; }

    /// <summary>Null if all that it depends on has loaded; else how many have, of how many.</summary>
    protected string? MissingDependencies =>
        m_DependencyCounter == m_Dependencies.Count ? null : $"{m_DependencyCounter} vs {m_Dependencies.Count}";

    public static string GetFullAssetPath(EngineAssetType inType, AssetType inAssetType, string inFileName) =>
        AssetLoaderUtilities.GetFullAssetPath(inType, inAssetType.ToString(), inFileName);

    /// <summary>What follows the last slash.</summary>
    public static string GetAssetName(string inFileName) => inFileName[(inFileName.LastIndexOf('/') + 1)..];

    public abstract IEnumerable<Wait> LoadResource(string inFullAssetPath, AssetManager inOwner);

    public abstract IEnumerable<Wait> StartLoadingAssetBundle(string inFullAssetPath, AssetManager inOwner);

    public void StartLoading() =>
        m_Owner.StartRoutine(
            m_LoadRequestType == EngineAssetType.Resource
                ? LoadResource(m_FullAssetPath, m_Owner)
                : StartLoadingAssetBundle(m_FullAssetPath, m_Owner)
        );

    public void AddDependencies(IReadOnlyList<AssetLoadRequestBase> inDependencies)
    {
        foreach (var dependency in inDependencies)
        {
            m_Dependencies.Add(dependency);
            dependency.RefCount++;
            if (dependency.m_IsLoaded)
            {
                m_DependencyCounter++;
            }
            else
            {
                dependency.OnLoadingDependencyFinished += AssetLoadRequestOnLoadingDependencyFinished;
            }
        }
    }

    /// <summary>With the last one, the bundle is closed; what was taken from it stays.</summary>
    public void RemoveRefCount()
    {
        if (--RefCount == 0)
        {
            m_AssetBundle = null;
            m_Owner.LetGo(this);
        }
    }

    public void RemoveDependenciesRefCount()
    {
        foreach (var dependency in m_Dependencies)
        {
            dependency.RemoveDependenciesRefCount();
            dependency.RemoveRefCount();
        }
    }

    /// <summary>Gives it up. Whoever waits for it receives null.</summary>
    public void TerminateLoading()
    {
        if (!m_WantToStop)
        {
            m_WantToStop = true;
            Finish(isLoaded: false);
        }
    }

    protected void Finish(bool isLoaded) => m_OnLoadingRequestFinishedDelegate?.Invoke(AssetFileName, isLoaded);

    protected void CallLoadingDependencyFinished(bool inSuccess) => OnLoadingDependencyFinished?.Invoke(inSuccess);

    private void AssetLoadRequestOnLoadingDependencyFinished(bool inSuccess) =>
        m_DependencyCounter += inSuccess ? 1 : 0;
}
