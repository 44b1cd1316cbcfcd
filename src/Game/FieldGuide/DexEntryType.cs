namespace Nimbara.UI.Dex;

public enum DexEntryType
{
    CREATURE = 0,
    BIOGRAPHY = 1,
    TECH = 2,
}
