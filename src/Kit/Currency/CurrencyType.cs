namespace Drennic.Currency;

public enum CurrencyType
{
    COMMON = 0,
    PREMIUM = 1,
    ENERGY = 2,
    XP = 3,
    ALTERNATE = 4,
    WELLNESS = 5,
}
