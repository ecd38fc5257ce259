/*
 * Describes changes to stored values: the iCloudKeyValueChange entries that iCloudAgent parses
 * from a message, and text forms of them for showing.
 */
namespace Trovanites.Game;

public enum iCloudChangeReason { iCloudServerChange, iCloudInitialSyncChange, iCloudQuotaViolationChange, iCloudAccountChange }
/// <summary>
/// Messages carry the type as a number, from 0 for null to 3 for text, so the order must stay.
/// </summary>
public enum iCloudValueType { iCloudDataNull, iCloudDataInt, iCloudDataFloat, iCloudDataString }

/// <summary>
/// NewValue is an int, a float or a string according to the type, and otherwise null.
/// </summary>
public readonly record struct iCloudKeyValueChange(string Key, iCloudValueType NewValueType, object? NewValue);
public readonly record struct iCloudExternalChange(iCloudChangeReason Reason, iCloudKeyValueChange[] ChangedKeyValues);

public readonly record struct iCloudString(string key, string newValue)
{
    public override string ToString() => $"[iCloudString] [key:{key}] [new:{newValue}]";
}

public sealed record iCloudDataChanged(iCloudChangeReason Reason, iCloudString[] ChangedValues)
{
    public override string ToString() => $"[iCloudDataChanged]\nReason: {Reason}\nChangedValues: {string.Join('\n', ChangedValues)}";
}
