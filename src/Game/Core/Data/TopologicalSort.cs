namespace RadazUvodarIderezi.Scripts.Core;

public static class TopologicalSort
{
    /// <summary>Appends the nodes and all that they depend on, each once and after its dependencies.</summary>
    /// <exception cref="ArgumentException">They depend on each other in a circle.</exception>
    public static void Sort<T>(IEnumerable<T> nodes, List<T> outList)
        where T : IHaveDependencies<T>
    {
        var isDone = new Dictionary<T, bool>();
        foreach (var node in nodes)
        {
            Visit(node);
        }

        void Visit(T item)
        {
            if (isDone.TryAdd(item, false))
            {
                foreach (var dependency in item.GetDependencies() ?? [])
                {
                    Visit(dependency);
                }

                isDone[item] = true;
                outList.Add(item);
            }
            else if (!isDone[item])
            {
                throw new ArgumentException($"Cyclic dependency found: {item}");
            }
        }
    }
}
