namespace Nimbara.Engine;

public enum PermissionAnswer
{
    Granted,
    Denied,
    /// <summary>Denied, and the phone does not ask again.</summary>
    DeniedForGood,
}
