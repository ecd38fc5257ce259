/*
 * Adds short helpers to arrays, lists and dictionaries. Distinct, Union and Except return a new
 * collection of the same kind and leave the given one as it is, while SetAllElements,
 * SwapElements, Move and AddOrReplace change it in place.
 */
namespace Trovanites.Game;

public static class ArrayExtensions
{
    /// <summary>
    /// A null array has no valid index, so callers needn't test for null first.
    /// </summary>
    public static bool HasIndex<T>(this T[]? array, int index) => array != null && index >= 0 && index < array.Length;
    public static bool Contains<T>(this T[]? array, T value) => array != null && Array.IndexOf(array, value) >= 0;
    public static int IndexOf<T>(this T[] array, T value) => Array.IndexOf(array, value);
    /// <summary>
    /// Enumerable is named outright here and below: written as array.Distinct(), the call would
    /// find this very method and never end.
    /// </summary>
    public static T[] Distinct<T>(this T[] array) => [.. Enumerable.Distinct(array)];
    /// <summary>
    /// Repeats within the array go as well: [1, 1, 2] with [2, 3] gives [1, 2, 3].
    /// </summary>
    public static T[] Union<T>(this T[] array, IEnumerable<T> other) => [.. Enumerable.Union(array, other)];
    /// Repeats in the array stay.
    public static T[] Except<T>(this T[] array, IReadOnlyCollection<T> other) => Array.FindAll(array, e => !Enumerable.Contains(other, e));
    public static void SetAllElements<T>(this T[]? array, T value) { if (array != null) Array.Fill(array, value); }
    public static void SwapElements<T>(this T[] array, int firstIndex, int secondIndex) =>
        (array[firstIndex], array[secondIndex]) = (array[secondIndex], array[firstIndex]);
    /// <summary>
    /// The array must have an element; an empty one throws.
    /// </summary>
    public static T GetLastItem<T>(this T[] array) => array[^1];
    public static string ToArrayString<T>(this T[] array) => string.Concat(array.Select(e => e!.ToString() + "\n"));
}

public static class ListExtensions
{
    public static bool HasIndex<T>(this List<T> list, int index) => index >= 0 && index < list.Count;
    public static List<T> Distinct<T>(this List<T> list) => [.. Enumerable.Distinct(list)];
    public static List<T> Union<T>(this List<T> list, IEnumerable<T> other) => [.. Enumerable.Union(list, other)];
    /// <summary>
    /// Repeats stay, unlike with LINQ's Except: [1, 1, 2] without [2] gives [1, 1]. `other` is
    /// searched once for each element, so a HashSet suits long lists.
    /// </summary>
    public static List<T> Except<T>(this List<T> list, IReadOnlyCollection<T> other) => list.FindAll(e => !Enumerable.Contains(other, e));
    public static T GetLastItem<T>(this List<T> list) => list[^1];
    public static string ToListString<T>(this List<T> list) => string.Concat(list.Select(e => e!.ToString() + "\n"));

    /// The element lands in front of the one that stood at `newIndex`.
    public static void Move<T>(this List<T> list, int originalIndex, int newIndex)
    {
        var moved = list[originalIndex];
        list.RemoveAt(originalIndex);
        // Removing shifts later elements down by one, hence the -1 when moving back: in A B C D,
        // Move(0, 3) gives B C A D, with A in front of D. A newIndex of Count moves to the end.
        list.Insert(newIndex > originalIndex ? newIndex - 1 : newIndex, moved);
    }
}

public static class DictionaryExtensions
{
    public static void AddOrReplace<TKey, TValue>(this Dictionary<TKey, TValue> dictionary, TKey key, TValue value) where TKey : notnull => dictionary[key] = value;
}
