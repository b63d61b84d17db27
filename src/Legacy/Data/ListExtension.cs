namespace Legacy.Data;

public static class ListExtension
{
    /// <summary>Cuts the list off, or fills it up with copies of one element.</summary>
    public static void Resize<T>(this List<T> inList, int inSize, T inElement)
    {
        if (inSize < inList.Count)
        {
            inList.RemoveRange(inSize, inList.Count - inSize);
        }
        else
        {
            inList.AddRange(Enumerable.Repeat(inElement, inSize - inList.Count));
        }
    }
}
