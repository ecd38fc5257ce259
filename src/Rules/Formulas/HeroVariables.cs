namespace Trovanites.Rules;

/// Constants of the hero curves. A limit is the largest step in which the power of its base is taken.
public sealed record HeroVariables(
    float DamageX, int DamageXExpLimit, float DamageY, int DamageYExpLimit, float DamageZ, int DamageZExpLimit, float DamageA, float DamageB,
    float HealthX, int HealthXExpLimit, float HealthY, int HealthYExpLimit, float HealthZ, int HealthZExpLimit, float HealthA, float HealthB, float HealthC,
    float CostX, int CostXExpLimit, float CostY, int CostYExpLimit, float CostZ, int CostZExpLimit, float CostA, float CostB, float CostC, float CostD);
