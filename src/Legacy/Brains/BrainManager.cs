using Engine;
using Engine.Async;
using Legacy.Brains.Nodes;
using Legacy.Brains.Trees;

namespace Legacy.Brains;

/// <summary>Gives each agent a tree of behaviours and lets the active ones think, one in each frame.</summary>
public sealed class BrainManager(List<BrainPair> inBrainDefs)
{
    private readonly List<BrainInternalHolder> m_BrainList = new(15);
    private readonly BrainTreeBuilder m_BrainTreeBuilder = new(inBrainDefs);
    private bool m_IsBrainListDirty;
    private bool m_IsAiEnabled;

    /// <summary>The new brain sleeps.</summary>
    /// <typeparam name="T_Brain">Has a constructor that takes an <see cref="EnemyType"/> and the memory.</typeparam>
    /// <typeparam name="T_Memory">Has a constructor that takes a side.</typeparam>
    /// <param name="inType">Says which definition it gets.</param>
    /// <param name="inSide">Whom it fights for.</param>
    /// <param name="inBeforeTickAction">Runs before each of its ticks, and when it falls asleep.</param>
    public T_Brain CreateBrain<T_Brain, T_Memory>(
        EnemyType inType,
        TeamAIDefs.Side inSide,
        Action? inBeforeTickAction = null
    )
        where T_Brain : IBrain
        where T_Memory : Memory
    {
        var memory = (T_Memory)Activator.CreateInstance(typeof(T_Memory), inSide)!;
        var brain = (T_Brain)Activator.CreateInstance(typeof(T_Brain), inType, memory)!;
        var tree =
            m_BrainTreeBuilder.CreateBrainTree(inType, memory)
            ?? throw new InvalidOperationException($"Failed to create Brain: {inType}|{inSide}");
        m_BrainList.Add(new(brain, tree, inBeforeTickAction));
        return brain;
    }

    public void ActivateBrain(IBrain? inBrain)
    {
        if (Find(inBrain, "activate") is { } holder)
        {
            holder.IsActive = true;
            holder.Tree.OnCreate();
            holder.Tree.OnActivate();
        }
    }

    /// <summary>It can be activated again.</summary>
    public void DeactivateBrain(IBrain? inBrain)
    {
        if (Find(inBrain, "deactivate") is { } holder)
        {
            holder.BeforeTick?.Invoke();
            PutToSleep(holder);
        }
    }

    public void DestroyBrain(IBrain? inBrain)
    {
        if (Find(inBrain, "destroy") is { } holder)
        {
            m_IsBrainListDirty = true;
            if (holder.IsActive)
            {
                PutToSleep(holder);
            }

            m_BrainList.Remove(holder);
        }
    }

    public void ReleaseAll()
    {
        while (m_BrainList.Count > 0)
        {
            DestroyBrain(m_BrainList[^1].Brain);
        }
    }

    /// <summary>From the next pass on.</summary>
    public void StartBrainTicking() => m_IsAiEnabled = true;

    /// <inheritdoc cref="StartBrainTicking"/>
    public void StopBrainTicking() => m_IsAiEnabled = false;

    /// <summary>One pass: a routine that ticks one active brain in each step. It ends early when one is destroyed.</summary>
    public IEnumerable<Wait> TickAllBrains(float inBrainDeltaTime)
    {
        if (!m_IsAiEnabled)
        {
            yield break;
        }

        m_IsBrainListDirty = false;
        for (var i = 0; i < m_BrainList.Count && !m_IsBrainListDirty; i++)
        {
            var holder = m_BrainList[i];
            if (holder.IsActive)
            {
                holder.BeforeTick?.Invoke();
                Tick(holder.Tree, inBrainDeltaTime);
                yield return Wait.NextFrame;
            }
        }
    }

    /// <summary>Needed before a brain is made whose definition uses the name.</summary>
    public void RegisterCustomBehavior(string inName, CreateBehaviorDelegate inDelegate) =>
        m_BrainTreeBuilder.Behaviors.Add(inName, inDelegate);

    /// <inheritdoc cref="RegisterCustomBehavior"/>
    public void RegisterCustomDesire(string inName, CreateDesireDelegate inDelegate) =>
        m_BrainTreeBuilder.Desires.Add(inName, inDelegate);

    public List<IBrain> GetBrainList() => m_BrainList.ConvertAll(holder => holder.Brain);

    /// <summary>-1 if it is not one of these.</summary>
    public int GetBrainInternalIndex(IBrain? inBrain) => m_BrainList.FindIndex(holder => holder.Brain == inBrain);

    private static void Tick(BehaviorBase tree, float deltaTime)
    {
        try
        {
            tree.OnTick(deltaTime);
        }
        catch (Exception exception)
        {
            Application.Current.Log.Error($"{exception.Message}\r\n{exception.StackTrace?.Replace(" at ", "")}");
        }
    }

    private static void PutToSleep(BrainInternalHolder holder)
    {
        holder.IsActive = false;
        holder.Tree.OnDeactivate();
        holder.Tree.OnDestroy();
    }

    private BrainInternalHolder? Find(IBrain? brain, string purpose)
    {
        var index = GetBrainInternalIndex(brain);
        if (index < 0)
        {
            Application.Current.Log.Error($"Invalid Brain to {purpose}: {brain}");
            return null;
        }

        return m_BrainList[index];
    }

    private sealed class BrainInternalHolder(IBrain brain, BehaviorBase tree, Action? beforeTick)
    {
        public IBrain Brain => brain;
        public BehaviorBase Tree => tree;
        public Action? BeforeTick => beforeTick;
        public bool IsActive { get; set; }
    }
}
